import { ScrollView, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { UNLOCKED } from '../shared/AuthInvitation';
import { IdentityPicture } from './IdentityPicture';
import { useEntryChecks } from './use-entry-checks';

/** Start page of the identity verification. */
export function AuthCenter() {
  const { t } = useTranslation('tabbar');
  const { bg, secondary } = useTheme();
  const start = useEntryChecks();
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('user:authCenter.pageTitle') }}>
      <ScrollView contentContainerStyle={styles.content}>
        <IdentityPicture />
        <ThemeAppText
          bold
          accessibilityRole="header"
          fontSize={24}
          lineHeight={34}
          style={styles.title}
        >
          {t('user:authCenter.authTitle')}
        </ThemeAppText>
        <ThemeAppText tone="secondary" lineHeight={20} style={styles.centred}>
          {t('home.card.authTips')}
        </ThemeAppText>
        <Button
          fill
          rounded
          size="large"
          loading={start.busy}
          onPress={start.run}
          containerStyle={styles.button}
        >
          {t('common:actions.goToAuth')}
        </Button>
        <ThemeAppText lineHeight={20}>{t('home.card.authSubTitle')}</ThemeAppText>
        <View style={styles.items}>
          {[UNLOCKED.withdraw, UNLOCKED.trade, UNLOCKED.community].map(
            ({ icon, text, ...size }) => (
              <View key={icon} style={[styles.item, { backgroundColor: bg.bgColorSecondary }]}>
                <View style={styles.icon}>
                  <SvgIcon name={icon} color={secondary} {...size} />
                </View>
                <ThemeAppText fontSize={12} lineHeight={16} style={styles.centred}>
                  {t(text)}
                </ThemeAppText>
              </View>
            ),
          )}
        </View>
      </ScrollView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', paddingHorizontal: 24, paddingTop: 48, paddingBottom: 32 },
  title: { marginTop: 28, marginBottom: 8, textAlign: 'center' },
  centred: { textAlign: 'center' },
  button: { marginTop: 36, marginBottom: 36 },
  items: { width: '100%', flexDirection: 'row', gap: 10, marginTop: 14 },
  item: {
    flex: 1,
    alignItems: 'center',
    gap: 8,
    paddingVertical: 14,
    paddingHorizontal: 6,
    borderRadius: 16,
  },
  icon: { height: 14, justifyContent: 'center' },
});
