import { StyleSheet, View } from 'react-native';
import { GameAvatar } from '@/features/game/GameAvatar';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { formatGameAssetAmount } from '../shared/amounts';
import type { GameSummary } from '../shared/game-summary';
import { SceneryCard } from '../shared/SceneryCard';

const SHADE = {
  colors: ['rgba(36, 42, 56, 0.18)', 'rgba(36, 42, 56, 0.38)', 'rgba(36, 42, 56, 0.9)', COLORS.box],
  locations: [0, 0.01, 0.68, 1],
} as const;

/** Game with the total points and earnings of the player. */
export function GameSummaryCard({ summary }: { summary: GameSummary }) {
  const { t } = useTranslation('game');
  const total = (label: string, value: string) => (
    <View style={styles.total}>
      <ThemeAppText fontSize={12} lineHeight={16} tone="secondary" numberOfLines={1}>
        {label}
      </ThemeAppText>
      <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
        {value}
      </ThemeAppText>
    </View>
  );
  return (
    <View pointerEvents="none">
      <SceneryCard shade={SHADE} style={styles.card}>
        <GameAvatar uri={summary.icon} size={58} />
        <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
          {summary.name}
        </ThemeAppText>
        <View style={styles.totals}>
          {total(
            t('participationDetail.summary.cumulativePoints'),
            formatGameAssetAmount(summary.cumulativePoints, true),
          )}
          {total(
            t('participationDetail.summary.cumulativeIncome'),
            formatGameAssetAmount(summary.cumulativeIncome, true),
          )}
          {total(
            t('participationDetail.summary.weeklyPoints'),
            formatGameAssetAmount(summary.weeklyPoints),
          )}
        </View>
      </SceneryCard>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    gap: 8,
    height: 186,
    marginHorizontal: 16,
    paddingTop: 16,
    paddingHorizontal: 16,
  },
  totals: { position: 'absolute', bottom: 14, left: 16, right: 16, flexDirection: 'row', gap: 8 },
  total: { flex: 1, alignItems: 'center', gap: 2 },
});
