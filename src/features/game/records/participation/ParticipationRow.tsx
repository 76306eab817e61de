import { StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { GameAvatar } from '@/features/game/GameAvatar';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { formatGameAssetAmount } from '../shared/amounts';
import type { Participation } from './participation';

/** Game with the points and earnings of the player. */
export function ParticipationRow({ row }: { row: Participation }) {
  const { t } = useTranslation('game');
  const { bg } = useTheme();
  const { push } = useStack();
  const { name, icon, roundLabel, remainingRounds } = row;

  const open = () => {
    const { id, cumulativePoints, cumulativeIncome, weeklyPoints } = row;
    push('GameParticipationDetail', {
      id,
      name,
      ...(icon && { icon }),
      cumulativePoints,
      cumulativeIncome,
      weeklyPoints,
    });
  };

  return (
    <Touchable onPress={open} style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.game}>
        <GameAvatar uri={icon} size={58} />
        <View style={styles.names}>
          <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
            {name}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {remainingRounds === undefined
              ? roundLabel
              : `${roundLabel} · ${t('participation.remainingRounds', { count: remainingRounds })}`}
          </ThemeAppText>
        </View>
      </View>
      <View style={styles.metrics}>
        <Metric
          highlighted
          label={t('participation.cumulativePoints')}
          value={formatGameAssetAmount(row.cumulativePoints, true)}
        />
        <Metric
          highlighted
          label={t('participation.cumulativeIncome')}
          value={formatGameAssetAmount(row.cumulativeIncome, true)}
        />
        <Metric
          label={t('participation.weeklyPoints')}
          value={formatGameAssetAmount(row.weeklyPoints)}
        />
      </View>
    </Touchable>
  );
}

type MetricProps = { label: string; value: string; highlighted?: boolean };

function Metric({ label, value, highlighted }: MetricProps) {
  return (
    <View style={styles.metric}>
      <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
        {label}
      </ThemeAppText>
      <ThemeAppText
        bold
        fontSize={16}
        lineHeight={22}
        numberOfLines={1}
        color={highlighted ? '#FF6A67' : '#FFFFFF'}
      >
        {value}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, marginHorizontal: 16, padding: 16, borderRadius: 16 },
  game: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  names: { flex: 1, gap: 4 },
  metrics: { flexDirection: 'row', gap: 8 },
  // keeps the values aligned if one label wraps
  metric: { flex: 1, gap: 4, justifyContent: 'space-between' },
});
