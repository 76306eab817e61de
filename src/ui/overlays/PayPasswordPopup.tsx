import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { CodeBoxes } from '@/ui/inputs/CodeBoxes';
import { ShakingText } from '@/ui/inputs/ShakingText';
import { DigitPad } from '@/ui/keypad/DigitPad';
import { useCodeEntry } from '@/ui/keypad/use-code-entry';
import { ThemeAppText } from '@/ui/theme/components';
import { PopupFrame } from './PopupFrame';
import { PopupHeader } from './PopupHeader';
import { WaitingBody } from './WaitingBody';

type Props = {
  visible: boolean;
  /** Called when the user closes the popup; the parent must clear `visible`. */
  onClose: () => void;
  /** Called shortly after the sixth digit, unless it is deleted in between. */
  onComplete: (code: string) => void;
  /** Set while the parent sends the password. */
  loading?: boolean;
  loadingText?: string;
  /** Why the password was rejected. A new text clears the entered digits. */
  errorText?: string;
  /** Called when the user types again after an error; the parent must clear `errorText`. */
  onErrorClear?: () => void;
  title?: string;
  desc?: ReactNode;
  descStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Popup that asks for the transfer password. The parent verifies it. */
export function PayPasswordPopup(props: Props) {
  const { visible, onClose, onComplete, loading, errorText, desc } = props;
  const { t } = useTranslation();
  const { push } = useStack();
  const { title = t('terminology.enterTransferPassword') } = props;
  const entry = useCodeEntry({
    active: visible,
    onComplete,
    error: errorText,
    onErrorClear: props.onErrorClear,
  });

  const close = () => {
    entry.cancel();
    onClose();
  };
  const reset = () => {
    push('PayPasswordChange', { type: 'reset' });
    close();
  };

  return (
    <PopupFrame
      visible={visible}
      label={title}
      dimming="rgba(0, 0, 0, 0.6)"
      onPressOutside={close}
      onClosed={entry.clear}
      style={props.containerStyle}
    >
      <PopupHeader title={title} fontSize={18} closeTop={16} onClose={close} />
      {typeof desc === 'string' ? (
        <ThemeAppText style={[styles.desc, props.descStyle]}>{desc}</ThemeAppText>
      ) : (
        desc && <View style={styles.centred}>{desc}</View>
      )}
      <WaitingBody
        loading={loading}
        text={props.loadingText ?? t('terminology.requestingTransfer')}
        size={120}
        style={styles.body}
      >
        <CodeBoxes code={entry.code} size={40} secret />
        <View style={styles.line}>
          <View style={styles.error}>
            <ShakingText text={errorText} />
          </View>
          <Touchable
            accessibilityRole="link"
            touchMargin={12}
            onPress={reset}
            style={styles.forgotten}
          >
            <ThemeAppText fontSize={12} tone="secondary">
              {t('payment:transferConfirm.popup.forgotPassword')}
            </ThemeAppText>
          </Touchable>
        </View>
        <View style={styles.gap} />
        <DigitPad pad="password" onKey={entry.press} />
      </WaitingBody>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  desc: { textAlign: 'center', marginTop: 8, paddingHorizontal: 20 },
  centred: { alignItems: 'center', marginTop: 8 },
  body: { marginTop: 16, flexShrink: 1 },
  line: {
    width: 280,
    height: 20,
    alignSelf: 'center',
    flexDirection: 'row',
    gap: 12,
    marginTop: 8,
  },
  // shrinks on short screens, so that every key stays visible
  gap: { height: 80, flexShrink: 1 },
  error: { flexShrink: 1 },
  forgotten: { marginLeft: 'auto', flexShrink: 0 },
});
