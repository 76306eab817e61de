import { useTranslation } from '@/localisation/i18n';
import { StatusTag } from '@/ui/widgets/StatusTag';

/** Status tag: 2 and 3 mean completed, any other value pending. */
export function FeedbackStatus({ status }: { status: number }) {
  const { t } = useTranslation('system');
  if (status === 2 || status === 3) {
    return <StatusTag icon type="success" statusText={t(`feedbackResult.status.${status}`)} />;
  }
  return <StatusTag icon type="submitted" statusText={t('feedbackResult.status.1')} />;
}
