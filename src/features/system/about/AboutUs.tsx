import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { settings } from '@/core/settings';
import { system } from '@/device/system';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { AppIcon } from '@/ui/pictures/AppIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useUpdateCheck } from '../use-update-check';

export function AboutUs() {
  const { t } = useTranslation('system');
  const { bg } = useTheme();
  const { push } = useStack();
  const version = `v${system.appVersion}`;

  const checkUpdate = useAction(
    useUpdateCheck({
      loadingText: t('aboutUs.checkVersion'),
      onLatest: () =>
        MyAlert.alert('common:title.tips', t('aboutUs.latestVersion'), [
          { text: 'common:actions.ok', isLinearGradient: true },
        ]),
    }),
  );

  const showVersion = () =>
    MyAlert.alert(
      t('aboutUs.versionInfo'),
      <View style={styles.lines}>
        <AppText style={styles.line}>{`${t('aboutUs.versionName')}：${version}`}</AppText>
        <AppText
          style={styles.line}
        >{`${t('aboutUs.versionCode')}：${system.buildNumber}`}</AppText>
      </View>,
      [{ text: 'common:actions.close', isLinearGradient: true }],
    );

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('aboutUs.pageTitle') }}>
      <ScrollView contentContainerStyle={styles.content}>
        <View style={styles.brand}>
          <AppIcon size={60} />
          <ThemeAppText bold fontSize={16} lineHeight={22}>
            沃岚（Varnel）
          </ThemeAppText>
        </View>
        <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
          <View style={[styles.row, styles.version, styles.bordered]}>
            <Touchable onPress={showVersion} style={styles.words}>
              <ThemeAppText lineHeight={20}>{t('aboutUs.versionInfo')}</ThemeAppText>
              <ThemeAppText lineHeight={20} tone="secondary">
                {version}
              </ThemeAppText>
            </Touchable>
            <Button rounded size="small" loading={checkUpdate.busy} onPress={checkUpdate.run}>
              {t('aboutUs.update')}
            </Button>
          </View>
          <InfoItem
            label={t('aboutUs.features')}
            onPress={() => push('Webview', { uri: settings.website })}
          />
          <InfoItem
            label={t('aboutUs.privacyPolicy')}
            bordered={false}
            onPress={() => push('PrivacyPolicy')}
          />
        </View>
        <ThemeAppText fontSize={12} lineHeight={18} tone="tertiary" style={styles.rights}>
          {`© 2026 Varnel ${t('aboutUs.rightsReserved')}`}
        </ThemeAppText>
      </ScrollView>
    </SafeAreaViewPage>
  );
}

type InfoItemProps = {
  label: string;
  desc?: ReactNode;
  bordered?: boolean;
  showArrow?: boolean;
  onPress?: () => void;
};

function InfoItem({ label, desc, bordered = true, showArrow = true, onPress }: InfoItemProps) {
  return (
    <Touchable
      disabled={!onPress}
      onPress={onPress}
      style={[styles.row, styles.item, bordered && styles.bordered]}
    >
      <ThemeAppText lineHeight={20} style={styles.words}>
        {label}
      </ThemeAppText>
      {desc && (
        <ThemeAppText lineHeight={20} tone="secondary">
          {desc}
        </ThemeAppText>
      )}
      {onPress && showArrow && <SvgIcon name="right-arrow" size={10} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  content: {
    flexGrow: 1,
    justifyContent: 'space-between',
    padding: 16,
    paddingBottom: 40,
  },
  brand: { alignItems: 'center', gap: 24 },
  box: { marginVertical: 50, paddingHorizontal: 16, borderRadius: 10 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  version: { paddingVertical: 16 },
  item: { height: 52 },
  words: { flex: 1, gap: 4 },
  bordered: { borderBottomWidth: 0.5, borderBottomColor: '#3A3A3C' },
  rights: { textAlign: 'center' },
  lines: { gap: 10 },
  line: { fontSize: 16, lineHeight: 22, color: '#666666' },
});
