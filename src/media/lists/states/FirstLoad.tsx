import { useTranslation } from '@/localisation/i18n';
import { Loading } from '@/ui/Loading';

/** Stands in place of a list that has nothing to show yet. */
export function FirstLoad({ top }: { top: number }) {
  const { t } = useTranslation();
  return <Loading text={t('loading.loading')} style={{ width: '100%', paddingTop: top }} />;
}
