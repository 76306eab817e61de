import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { UnbuiltNotice } from '@/ui/page/UnbuiltScreen';
import { RightActionBar } from '@/features/messages/shared/RightActionBar';

/** Stands where a tab is still to come. */
export function UnbuiltTab() {
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{ showGoBack: false, renderRight: <RightActionBar /> }}
    >
      <UnbuiltNotice />
    </SafeAreaViewPage>
  );
}

/** Until the user's own page is there, the settings and the way out open from here. */
export function UnbuiltAccountTab() {
  const { t } = useTranslation('settings');
  const { push } = useStack();
  const settings = (
    <SvgIcon name="setting" size={22} label={t('title')} onPress={() => push('Settings')} />
  );
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ showGoBack: false, renderRight: settings }}>
      <UnbuiltNotice />
    </SafeAreaViewPage>
  );
}
