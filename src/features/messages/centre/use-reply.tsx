import { StyleSheet, View } from 'react-native';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { getMessageDetail, type MessageRecord } from '../api';
import type { Question } from '../questions';
import { markPaid } from './paid';

/** Asks for a confirmation, sends the reply, and reloads the message to show its new status. */
export const useReply = (refresh: (id: string) => Promise<void>) => {
  const { t, text } = useTranslation();
  const { ToastSuccess, showLoading, hideLoading } = useToast();

  return async (message: MessageRecord, question: Question) => {
    const { title, content, confirm, success, send, outcome, isPayment } = question;
    const body = typeof content === 'string' ? content : <Lines lines={content(message)} />;
    if (!(await ask(title, body, { confirm }))) return;
    showLoading(t('common:loading.processing'));
    const [failure] = await carryOut(
      quiet => send(message, quiet),
      async quiet =>
        typeof outcome === 'function'
          ? outcome(message)
          : (await getMessageDetail(message.id, quiet))[1]?.businessStatus === outcome,
    );
    if (!failure && isPayment) markPaid(message.id);
    // also after a failure: the message may have been settled on another device
    await refresh(message.id);
    hideLoading();
    if (!failure) ToastSuccess(text(success));
  };
};

/** Lines of text in a confirmation dialog. */
export function Lines({ lines }: { lines: readonly string[] }) {
  return (
    <View style={styles.lines}>
      {lines.map(line => (
        <AppText key={line} style={styles.line}>
          {line}
        </AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  lines: { width: '100%', gap: 6 },
  line: { fontSize: 14, lineHeight: 20, color: '#666666' },
});
