import type { PropsWithChildren, ReactNode } from 'react';
import { Keyboard, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardDismissArea } from './KeyboardDismissArea';
import { PopupFrame } from './PopupFrame';
import { PopupHeader } from './PopupHeader';
import { WaitingBody } from './WaitingBody';

type SimpleProps = PropsWithChildren<{
  visible: boolean;
  /** Called when the user closes the sheet; the parent must clear `visible`. */
  onClose: () => void;
  title?: string;
  /** Calls `onClose` on a tap outside the sheet. */
  closeOnClickModal?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}>;

type Props = SimpleProps & {
  /** Replaces the title and the close icon. */
  header?: ReactNode;
  /** Shows the loading animation in place of the content. */
  loading?: boolean;
  loadingText?: string;
  /** Colour of the backdrop. */
  background?: string;
  /** By default, the back button acts on the screen below. */
  onBack?: () => void;
};

/** Standard bottom sheet, controlled by `visible`. */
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
      onBack={props.onBack}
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

/** Variant of `BasePopup` that always has a header and no loading state. */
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
