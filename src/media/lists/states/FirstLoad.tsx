import { useTranslation } from '@/localisation/i18n';
import { Loading } from '@/ui/Loading';

/** Loading animation during the first load, centred in the area below the top padding. */
export function FirstLoad({ top }: { top?: number }) {
  const { t } = useTranslation();
  return <Loading fill text={t('loading.loading')} style={{ paddingTop: top }} />;
}
