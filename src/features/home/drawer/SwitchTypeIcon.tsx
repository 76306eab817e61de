import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useMainDrawer } from './main-drawer';

/** Menu icon that opens the drawer. */
export function SwitchTypeIcon() {
  const { t } = useTranslation('tabbar');
  const { openDrawer } = useMainDrawer();
  return (
    <SvgIcon name="menu" width={22} height={16} label={t('drawer.title')} onPress={openDrawer} />
  );
}
