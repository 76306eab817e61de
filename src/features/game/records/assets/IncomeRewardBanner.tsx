import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Floating } from '@/ui/decorations/Floating';
import { ThemeAppText } from '@/ui/theme/components';
import type { WeeklyDrawResult } from '../api';
import { formatGameAssetAmount, POW } from '../shared/amounts';
import { GiftGround, RewardGift } from './RewardGift';

/** Banner for a prize in the weekly lottery. */
export function IncomeRewardBanner({ draw }: { draw: WeeklyDrawResult }) {
  const { t } = useTranslation('game');
  const { prizeName } = draw;
  const reward = draw.playerReward ?? draw.amount;
  const isKnown = reward !== undefined && reward !== null && Number.isFinite(Number(reward));
  return (
    <View pointerEvents="none" style={styles.frame}>
      <LinearGradient
        colors={['#F098F6', '#A680FF', '#885BFF', '#5F33D2']}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={styles.band}
      >
        <View style={styles.ground}>
          <GiftGround />
        </View>
        <View style={styles.texts}>
          <ThemeAppText bold fontSize={15} lineHeight={20} color="#FFFFFF">
            {t('participationDetail.reward.title')}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={16} numberOfLines={2} color="#FFFFFF">
            {prizeName
              ? t('participationDetail.reward.messageWithPrize', { prizeName })
              : t('participationDetail.reward.message')}
          </ThemeAppText>
        </View>
        {isKnown && (
          <View style={styles.reward}>
            <ThemeAppText bold fontSize={16} lineHeight={22} color="#FFFFFF">
              {formatGameAssetAmount(reward, true)}
            </ThemeAppText>
            <ThemeAppText fontSize={12} lineHeight={16} color="#D7C8FF">
              {draw.assetCode || POW}
            </ThemeAppText>
          </View>
        )}
      </LinearGradient>
      <Floating by={3} duration={900} style={styles.gift}>
        <RewardGift />
      </Floating>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { marginHorizontal: 16, marginVertical: 10 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    // grows with longer texts on narrow phones
    minHeight: 70,
    paddingVertical: 8,
    paddingLeft: 110,
    paddingRight: 16,
    borderRadius: 14,
    overflow: 'hidden',
  },
  ground: { position: 'absolute', top: 0, bottom: 0, left: 0, justifyContent: 'center' },
  texts: { flex: 1, gap: 2 },
  reward: { alignItems: 'flex-end' },
  gift: { position: 'absolute', top: -10, left: 16 },
});
