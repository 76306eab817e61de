import { useEffect, useState, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { onOverlaysClose } from '@/core/overlays/close-all';
import { StepUps } from '@/core/overlays/step-ups';
import { Totp, type TotpShowOptions } from '@/core/overlays/totp';
import type { RequestFailure } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { CodeBoxes } from '@/ui/inputs/CodeBoxes';
import { ShakingText } from '@/ui/inputs/ShakingText';
import { CODE_LENGTH } from '@/ui/keypad/code-keys';
import { DigitPad } from '@/ui/keypad/DigitPad';
import { useCodeEntry } from '@/ui/keypad/use-code-entry';
import { PopupFrame } from './PopupFrame';
import { PopupHeader } from './PopupHeader';
import { WaitingBody } from './WaitingBody';

/** Mounted once. Shows the popup for the callers of `Totp`, one after the other. */
export function TotpPopupContainer() {
  const [steps] = useState(() => new StepUps());
  const { options, openCount, visible } = useSyncExternalStore(steps.subscribe, steps.current);
  useEffect(() => {
    Totp.register({ show: steps.show, dismiss: steps.dismiss });
    const stop = onOverlaysClose(steps.cancelAll);
    return () => {
      stop();
      Totp.unregister();
    };
  }, [steps]);

  if (!options) return null;
  return (
    <TotpPopup
      key={openCount}
      {...options}
      openCount={openCount}
      visible={visible}
      onClose={steps.cancel}
      onClosed={steps.closed}
      onConfirm={steps.confirm}
    />
  );
}

type Props = TotpShowOptions & {
  openCount: number;
  visible: boolean;
  /** Called when the user cancels. */
  onClose: () => void;
  onClosed: () => void;
};

const messageOf = (reason: unknown) => {
  const { msg, message } = (reason ?? {}) as RequestFailure;
  return msg || message || '';
};

/** Popup for the six-digit code of an authenticator app. Stays open until the code is accepted. */
function TotpPopup(props: Props) {
  const { visible, onClose, onClosed, onErrorClear, onConfirm } = props;
  const { title = '请输入TOTP验证码', containerStyle } = props;
  const { t } = useTranslation();
  const [confirmError, setConfirmError] = useState('');
  const error = confirmError || props.errorText || '';
  const clearError = () => {
    setConfirmError('');
    onErrorClear?.();
  };
  const { code, press } = useCodeEntry({
    active: visible,
    error,
    onErrorClear: clearError,
  });

  const confirm = useAction(async () => {
    clearError();
    try {
      await onConfirm(code);
    } catch (reason) {
      setConfirmError(messageOf(reason));
    }
  });

  return (
    <PopupFrame
      visible={visible}
      openCount={props.openCount}
      layer="totp"
      label={title}
      dimming="rgba(0, 0, 0, 0.6)"
      onPressOutside={onClose}
      onBack={onClose}
      onClosed={onClosed}
      style={containerStyle}
    >
      <PopupHeader title={title} fontSize={18} onClose={onClose} />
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
  error: {
    // 330 and the padding
    width: 362,
    maxWidth: '100%',
    minHeight: 20,
    paddingHorizontal: 16,
    alignSelf: 'center',
    marginTop: 8,
    marginBottom: 16,
  },
});
