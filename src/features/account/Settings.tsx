import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { resetTo, useRouteParams } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { PageSlider } from '@/ui/page/PageSlider';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { TradeSettings } from './preferences/TradeSettings';
import { AboutSettings } from './settings/AboutSettings';
import { SecuritySettings } from './settings/SecuritySettings';

const TABS = ['security', 'trade', 'about'] as const;

const LABELS = { security: 'userSettings', trade: 'tradeSettings', about: 'about' } as const;

const askForLogout = () =>
  MyAlert.alert('common:title.tips', 'common:tips.logout', [
    { text: 'common:actions.cancel' },
    {
      text: 'settings:logout',
      isLinearGradient: true,
      onPress: async () => {
        await useUserInfo.getState().logout();
        resetTo('CodeLogin');
      },
    },
  ]);

export function Settings() {
  const { t } = useTranslation('settings');
  const [tab, setTab] = useState(useRouteParams<'Settings'>().tab ?? 'security');
  return (
    <SafeAreaViewPage topNavBarProps={{ title: t('title') }}>
      <View style={styles.page}>
        <NewTabs
          tabList={TABS.map(key => ({ key, name: t(LABELS[key]) }))}
          value={tab}
          setValue={setTab}
          containerStyle={styles.side}
        />
        <PageSlider currentIndex={TABS.indexOf(tab)}>
          <View style={styles.side}>
            <SecuritySettings />
          </View>
          <TradeSettings />
          <View style={styles.side}>
            <AboutSettings />
          </View>
        </PageSlider>
        <Button
          fill
          rounded
          size="large"
          type="default"
          containerStyle={styles.logoutBox}
          textStyle={styles.logout}
          onPress={askForLogout}
        >
          {t('logout')}
        </Button>
      </View>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, paddingBottom: 16 },
  side: { paddingHorizontal: 16 },
  logoutBox: { paddingHorizontal: 16, paddingTop: 12 },
  logout: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
});
