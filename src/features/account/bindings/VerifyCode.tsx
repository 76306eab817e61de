import { useEffect, useRef } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { ResendRow } from '@/ui/inputs/ResendRow';
import { VerifyCodeField, type VerifyCodeFieldHandle } from '@/ui/inputs/VerifyCodeField';
import type { Channel } from './channels';

/** Waits until the page has slid in, since focusing a field scrolls it into view. */
const FOCUS_DELAY_MS = 400;

type Props = {
  type: Channel;
  /** Whether the page is visible. Focuses the field. */
  active: boolean;
  code: string;
  setCode: (code: string) => void;
  onComplete?: (code: string) => unknown;
  /** Seconds until another code may be requested. */
  countdown: number;
  onResend: () => void;
};

/** Field for a code that was sent, with tips and a link to resend it. */
export function VerifyCode(props: Props) {
  const { type, active, code, setCode, onComplete, countdown, onResend } = props;
  const { t } = useTranslation('user');
  const field = useRef<VerifyCodeFieldHandle>(null);
  const isWaiting = countdown > 0;

  useEffect(() => {
    if (!active) return undefined;
    const timer = setTimeout(() => field.current?.focus(), FOCUS_DELAY_MS);
    return () => clearTimeout(timer);
  }, [active]);

  return (
    <View style={styles.column}>
      <VerifyCodeField
        ref={field}
        code={code}
        setCode={setCode}
        onComplete={digits => void onComplete?.(digits)}
      />
      <ResendRow
        question={t('login.common.notReceived')}
        tips={[t(`login.common.${type}Tips.text1`), t(`login.common.${type}Tips.text2`)]}
        resend={
          isWaiting ? t('login.common.resendCountdown', { countdown }) : t('login.common.resend')
        }
        isWaiting={isWaiting}
        onResend={() => {
          Keyboard.dismiss();
          onResend();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ column: { gap: 24, marginBottom: 16 } });
