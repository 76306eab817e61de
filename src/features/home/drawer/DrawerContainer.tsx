import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { PC_WEBVIEW_URL } from '@/core/environments';
import { useStack } from '@/core/navigation/navigation';
import { resetToSimple } from '@/core/navigation/ref';
import { MyAlert } from '@/core/overlays/alert';
import { captureAct } from '@/core/services/analytics';
import { useUserSettings } from '@/core/stores/settings';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { FeatureItem } from './FeatureItem';
import { useMainDrawer } from './main-drawer';
import { useCheckInStatus } from './use-check-in-status';
import { useExperienceCentre } from './use-experience-centre';

const AGENTS = `${PC_WEBVIEW_URL}#/compute-management/compute-manage`;

const askForNewPreference = () =>
  MyAlert.alert('common:title.tips', 'tabbar:drawer.switchToolTips', [
    { text: 'common:actions.close' },
    {
      text: 'common:actions.confirm',
      isLinearGradient: true,
      onPress: () =>
        useUserSettings.getState().setAppPreference(null, () => resetToSimple('Preference')),
    },
  ]);

/** What the drawer of the main screen holds: the scanner and the common functions. */
export function DrawerContainer() {
  const { t } = useTranslation('tabbar');
  const { bgColorSecondary } = useTheme().bg;
  const insets = useSafeAreaInsets();
  const { push } = useStack();
  const { closeDrawer } = useMainDrawer();
  const showCheckInStatus = useCheckInStatus();
  const experienceCentre = useExperienceCentre();

  const scan = () => {
    captureAct('homepage_drawer_scan_code', '扫码登录');
    push('ScanCode');
    closeDrawer();
  };
  const switchTool = () => {
    captureAct('homepage_drawer_switch_type', '切换工具主页');
    askForNewPreference();
  };
  const manageAgents = () => {
    captureAct('homepage_drawer_agent_manage', '经纪人管理');
    push('Webview', { uri: AGENTS });
    closeDrawer();
  };
  const scanToCheckIn = () => {
    captureAct('homepage_drawer_scan_code_sign_in', '扫码签到');
    push('ScanCodeSignIn');
    closeDrawer();
  };
  const checkInStatus = () => {
    captureAct('homepage_drawer_check_sign_in', '查看签到状态');
    void showCheckInStatus();
  };

  return (
    <View style={[styles.drawer, { paddingTop: insets.top + 10, paddingBottom: insets.bottom }]}>
      <ScrollView contentContainerStyle={styles.content} showsVerticalScrollIndicator={false}>
        <Pressable
          accessibilityRole="button"
          onPress={scan}
          style={({ pressed }) => [styles.scan, pressed && styles.pressed]}
        >
          <SvgIcon name="scanCode2" size={18} />
          <ThemeAppText fontSize={16}>{t('drawer.scan')}</ThemeAppText>
        </Pressable>
        <View style={[styles.panel, { backgroundColor: bgColorSecondary }]}>
          <ThemeAppText fontSize={16} bold accessibilityRole="header" style={styles.title}>
            {t('drawer.title')}
          </ThemeAppText>
          <View style={styles.grid}>
            <FeatureItem
              iconName="authIcon3"
              iconWidth={16}
              iconStyle={styles.turned}
              text={t('drawer.switchTool')}
              onPress={switchTool}
            />
            <FeatureItem
              iconName="user2"
              text={t('drawer.agentManagement')}
              onPress={manageAgents}
            />
            <FeatureItem
              iconName="scanCode"
              iconWidth={22}
              iconHeight={22}
              text={t('drawer.scanToCheckIn')}
              onPress={scanToCheckIn}
            />
            <FeatureItem
              iconName="scanCodeRecord"
              iconHeight={22}
              text={t('drawer.checkInStatus')}
              onPress={checkInStatus}
            />
            {experienceCentre.visible && (
              <FeatureItem
                iconName="ai"
                iconHeight={22}
                text="模型体验中心"
                onPress={experienceCentre.open}
              />
            )}
          </View>
        </View>
      </ScrollView>
    </View>
  );
}

const styles = StyleSheet.create({
  drawer: { flex: 1 },
  content: { paddingHorizontal: 16 },
  scan: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 8 },
  pressed: { opacity: 0.6 },
  panel: { marginTop: 24, padding: 16, borderRadius: 20 },
  title: { marginBottom: 18 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 28 },
  turned: { transform: [{ rotate: '45deg' }] },
});
