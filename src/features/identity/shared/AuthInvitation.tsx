import { StyleSheet, View } from 'react-native';
import { useFeatures } from '@/core/stores/features';
import { system } from '@/device/system';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useLatestUserInfo } from './use-latest-user-info';

/** Features that need a verified identity. */
export const UNLOCKED = {
  withdraw: { text: 'home.card.withdraw', icon: 'authIcon1', width: 16, height: 10 },
  recharge: { text: 'home.card.recharge', icon: 'authIcon2', width: 13, height: 12 },
  trade: { text: 'home.card.trade', icon: 'authIcon3', width: 9, height: 13 },
  community: { text: 'home.card.community', icon: 'authIcon4', width: 12, height: 12 },
} as const;

export function AuthDesc({ type }: { type: keyof typeof UNLOCKED }) {
  const { t, language } = useTranslation('tabbar');
  const { bg } = useTheme();
  const { text, icon, width, height } = UNLOCKED[type];
  return (
    <View style={styles.feature}>
      <View style={[styles.holder, { backgroundColor: bg.bgColorPrimary }]}>
        <SvgIcon name={icon} width={width} height={height} />
      </View>
      <ThemeAppText fontSize={language === 'zh' ? 12 : 10}>{t(text)}</ThemeAppText>
    </View>
  );
}

/** Invites the user to verify their identity, or shows that the review is pending. */
export function AuthInvitation({ isPending }: { isPending: boolean }) {
  const { t, language } = useTranslation('tabbar');
  const { checkUserCertifyStatus } = useLatestUserInfo();
  const unlocks = useFeatures('home.authUnlockItem').visible;
  return (
    <>
      <ThemeAppText fontSize={language === 'en' ? 12 : 14} style={styles.text}>
        {t(isPending ? 'home.pending' : 'home.card.authTips')}
      </ThemeAppText>
      <Button
        fill
        onPress={checkUserCertifyStatus}
        style={styles.button}
        containerStyle={styles.container}
        textStyle={{ fontSize: 14 }}
      >
        {isPending ? t('home.card.pending') : t('common:actions.goToAuth')}
      </Button>
      <View style={styles.row}>
        <ThemeAppText fontSize={language === 'en' ? 10 : 14}>
          {t('home.card.authSubTitle')}
        </ThemeAppText>
        {unlocks && <AuthDesc type={system.os === 'ios' ? 'withdraw' : 'recharge'} />}
        {unlocks && <AuthDesc type="trade" />}
        <AuthDesc type="community" />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  text: { marginBottom: 12 },
  container: { marginTop: 'auto', marginBottom: 16 },
  button: { height: 34, borderRadius: 16 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
  },
  feature: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  holder: {
    width: 24,
    height: 24,
    borderRadius: 12,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
