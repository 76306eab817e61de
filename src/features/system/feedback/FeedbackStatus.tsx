import { useTranslation } from '@/localisation/i18n';
import { useTheme } from '@/ui/theme/theme';
import { StatusTag } from '@/ui/widgets/StatusTag';

/** 1 pending; 2 and 3 are completed. What is unknown is pending too. */
export function FeedbackStatus({ status }: { status: number }) {
  const { t } = useTranslation('system');
  const { primary } = useTheme();
  if (status === 2 || status === 3) {
    return <StatusTag icon type="success" statusText={t(`feedbackResult.status.${status}`)} />;
  }
  return <StatusTag icon type="wait" color={primary} statusText={t('feedbackResult.status.1')} />;
}
