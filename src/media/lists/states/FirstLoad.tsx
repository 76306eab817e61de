import { useTranslation } from '@/localisation/i18n';
import { Loading } from '@/ui/Loading';

/** Stands in place of a list that has nothing to show yet, in the middle of what lies below `top`. */
export function FirstLoad({ top }: { top?: number }) {
  const { t } = useTranslation();
  return <Loading fill text={t('loading.loading')} style={{ paddingTop: top }} />;
}
