import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { StepUps } from '@/core/overlays/step-ups';
import { Totp } from '@/core/overlays/totp';
import type { RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { CodeBoxes } from '@/ui/inputs/CodeBoxes';
import { ShakingText } from '@/ui/inputs/ShakingText';
import { CODE_LENGTH, pressCodeKey } from '@/ui/keypad/code-keys';
import { DigitPad } from '@/ui/keypad/DigitPad';
import type { PadKey } from '@/ui/keypad/pads';
import { PopupFrame } from './PopupFrame';
import { PopupHeader } from './PopupHeader';
import { WaitingBody } from './WaitingBody';

/** Mounted once. Shows who asked `Totp` for a code, one caller after the other. */
export function TotpPopupContainer() {
  const [steps] = useState(() => new StepUps());
  const { options, turn, visible } = useSyncExternalStore(steps.subscribe, steps.current);
  useEffect(() => {
    const { show, dismiss, cancelAll } = steps;
    Totp.register({ show, dismiss, cancelAll });
    return () => Totp.unregister();
  }, [steps]);

  if (!options) return null;
  return (
    <TotpPopup
      key={turn}
      {...options}
      visible={visible}
      onClose={steps.cancel}
      onClosed={steps.closed}
      onConfirm={steps.confirm}
    />
  );
}

type Props = {
  visible: boolean;
  /** The user asks to close, or a confirm has succeeded. */
  onClose?: () => void;
  onClosed?: () => void;
  title?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** An error of the owner, shown as the popup's own. */
  errorText?: string;
  onErrorClear?: () => void;
  onConfirm?: (code: string) => Promise<unknown>;
};

const reasonOf = (refusal: unknown) => {
  const { msg, message } = (refusal ?? {}) as RequestFailure;
  return msg || message || '';
};

/** Takes the six digits of an authenticator app and stays until they are accepted. */
export function TotpPopup(props: Props) {
  const { visible, onClose, onClosed, onErrorClear, onConfirm } = props;
  const { title = '请输入TOTP验证码', containerStyle } = props;
  const { t } = useTranslation();
  const [code, setCode] = useState('');
  const [refusal, setRefusal] = useState('');
  const error = refusal || props.errorText || '';

  const [known, setKnown] = useState({ visible, error });
  if (known.visible !== visible || known.error !== error) {
    setKnown({ visible, error });
    const opens = visible && !known.visible;
    if (opens) setRefusal('');
    if (opens || (error && error !== known.error)) setCode('');
  }

  const press = (key: PadKey) => {
    if (!visible) return;
    if (error) {
      onErrorClear?.();
      setRefusal('');
    }
    setCode(pressCodeKey(code, key, error !== ''));
  };

  const confirm = useAction(async () => {
    setRefusal('');
    onErrorClear?.();
    try {
      await onConfirm?.(code);
    } catch (reason) {
      setRefusal(reasonOf(reason));
      return;
    }
    onClose?.();
  });

  const close = () => onClose?.();
  return (
    <PopupFrame
      visible={visible}
      layer="totp"
      label={title}
      dimming="rgba(0, 0, 0, 0.6)"
      onPressOutside={close}
      onBack={close}
      onClosed={onClosed}
      style={containerStyle}
    >
      <PopupHeader title={title} fontSize={18} onClose={close} />
      <WaitingBody loading={confirm.busy} text="正在请求验证..." size={120} style={styles.body}>
        <CodeBoxes code={code} />
        <View style={styles.error}>
          <ShakingText text={error} />
        </View>
        <DigitPad
          pad="oneTimeCode"
          onKey={press}
          confirm={{
            label: t('actions.confirm'),
            disabled: code.length < CODE_LENGTH || confirm.busy,
            onPress: () => void confirm.run(),
          }}
        />
      </WaitingBody>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  body: { marginTop: 24 },
  error: { width: 330, height: 20, alignSelf: 'center', marginTop: 8, marginBottom: 16 },
});
