import { StyleSheet, View } from 'react-native';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { getMessageDetail, type MessageRecord } from '../api';
import type { Question } from '../questions';

/** Asks once more and sends the answer; the message then shows how its business stands. */
export const useAnswers = (refresh: (id: string) => Promise<void>) => {
  const { t, text } = useTranslation();
  const { ToastSuccess, showLoading, hideLoading } = useToast();

  return async (message: MessageRecord, question: Question) => {
    const { title, content, confirm, success, send, outcome } = question;
    const words = typeof content === 'string' ? content : <Lines lines={content(message)} />;
    if (!(await ask(title, words, { confirm }))) return;
    showLoading(t('common:loading.processing'));
    const [failure] = await carryOut(
      quiet => send(message, quiet),
      async quiet =>
        typeof outcome === 'function'
          ? outcome(message)
          : (await getMessageDetail(message.id, quiet))[1]?.businessStatus === outcome,
    );
    // a refusal may say that it was answered elsewhere
    await refresh(message.id);
    hideLoading();
    if (!failure) ToastSuccess(text(success));
  };
};

/** What a question is about, line by line. */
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
