import type { PropsWithChildren, ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardDismissArea } from './KeyboardDismissArea';
import { PopupFrame } from './PopupFrame';
import { PopupHeader } from './PopupHeader';
import { WaitingBody } from './WaitingBody';

type SimpleProps = PropsWithChildren<{
  visible: boolean;
  /** The user asks to close; the owner clears `visible`. */
  onClose: () => void;
  title?: string;
  /** A tap beside the sheet asks to close. */
  closeOnClickModal?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}>;

type Props = SimpleProps & {
  /** Stands in place of the title and the close icon. */
  header?: ReactNode;
  /** Hides the body behind the loading animation. */
  loading?: boolean;
  loadingText?: string;
  /** Colour of the backdrop. */
  background?: string;
};

/** The bottom sheet of most screens. Its owner opens and closes it through `visible`. */
export function BasePopup(props: Props) {
  const { visible, onClose, title, header, closeOnClickModal = true } = props;
  const close = () => {
    Keyboard.dismiss();
    onClose();
  };
  return (
    <PopupFrame
      visible={visible}
      label={title}
      dimming={props.background ?? 'rgba(0, 0, 0, 0.5)'}
      onPressOutside={closeOnClickModal ? close : Keyboard.dismiss}
      style={props.containerStyle}
    >
      <KeyboardDismissArea style={styles.fill}>
        {header ?? (title && <PopupHeader title={title} onClose={close} />)}
        <WaitingBody
          loading={props.loading}
          text={props.loadingText}
          style={[styles.fill, header || !title ? styles.body : styles.titledBody]}
        >
          {props.children}
        </WaitingBody>
      </KeyboardDismissArea>
    </PopupFrame>
  );
}

/** The same sheet with a header that is always there, and without a state of waiting. */
export function SimpleBasePopup(props: SimpleProps) {
  const { visible, onClose, title, closeOnClickModal = true } = props;
  const pressOutside = () => {
    Keyboard.dismiss();
    if (closeOnClickModal) onClose();
  };
  return (
    <PopupFrame
      visible={visible}
      label={title}
      dimming="rgba(0, 0, 0, 0.6)"
      onPressOutside={pressOutside}
      style={props.containerStyle}
    >
      <PopupHeader title={title} onClose={onClose} />
      <View style={[styles.fill, styles.titledBody]}>{props.children}</View>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  fill: { flexGrow: 1, flexShrink: 1 },
  body: { marginTop: 10 },
  titledBody: { marginTop: 16 },
});
