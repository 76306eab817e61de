import { StyleSheet, View } from 'react-native';
import { GameAvatar } from '@/features/game/GameAvatar';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import type { GameSummary } from '../shared/game-summary';
import { SceneryCard } from '../shared/SceneryCard';
import type { MetricRound } from './metrics';

const SHADE = {
  colors: ['rgba(36, 42, 56, 0.36)', 'rgba(36, 42, 56, 0.76)', COLORS.box],
  locations: [0, 0.5, 1],
} as const;

type Props = {
  summary: Pick<GameSummary, 'name' | 'icon'>;
  round: MetricRound;
  subtitle?: string;
};

/** Card with the time, rank and score of a round. */
export function MetricRoundSummary({ summary, round, subtitle }: Props) {
  const { t } = useTranslation('game');
  const rank = round.rank ?? '-';
  return (
    <SceneryCard shade={SHADE} style={styles.card}>
      <GameAvatar uri={summary.icon} size={58} />
      <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1} style={styles.name}>
        {summary.name}
      </ThemeAppText>
      <ThemeAppText fontSize={12} lineHeight={16} tone="secondary" numberOfLines={1}>
        {subtitle ?? `${round.round} · ${round.time}`}
      </ThemeAppText>
      <View style={styles.badges}>
        <Badge color="#F59E0B">{t('participationDetail.metrics.rank', { rank })}</Badge>
        <Badge color={COLORS.green}>
          {t('participationDetail.metrics.scoreBadge', { score: round.score })}
        </Badge>
      </View>
    </SceneryCard>
  );
}

function Badge({ color, children }: { color: string; children: string }) {
  return (
    <View style={[styles.badge, { backgroundColor: `${color}33`, borderColor: `${color}55` }]}>
      <ThemeAppText bold fontSize={12} lineHeight={16} color={color}>
        {children}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { alignItems: 'center', justifyContent: 'center', height: 186, paddingHorizontal: 16 },
  name: { marginTop: 8 },
  badges: { flexDirection: 'row', gap: 8, marginTop: 10 },
  badge: { paddingHorizontal: 10, paddingVertical: 3, borderWidth: 1, borderRadius: 12 },
});
