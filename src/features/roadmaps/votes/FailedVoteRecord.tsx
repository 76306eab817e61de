import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { RoadmapRecord, RoadmapVoteResultTotals } from '../shared/records';
import { DataItems } from '../parts/DataItems';
import { MembersList } from '../parts/Members';
import { resultOf, VOTE_RECORDS } from './vote-records';

const GREY = '#AFAFAF';

const CHOICES = [
  { rate: 'agreeRate', label: '赞成', color: '#66d193', colors: ['#2b9658', '#66d193'] },
  { rate: 'disagreeRate', label: '反对', color: '#fd5749', colors: ['#be2f23', '#fd5749'] },
  { rate: 'giveUpRate', label: '弃权', color: '#afafaf', colors: ['#afafaf', '#e9e8eb'] },
] as const;

type Props = {
  detail: RoadmapRecord;
  /** Undefined if it failed to load. */
  voteResult?: RoadmapVoteResultTotals | null;
  onViewDetail: () => void;
};

/** Result of a vote, shown to users who can no longer vote. */
export function FailedVoteRecord({ detail, voteResult, onViewDetail }: Props) {
  const { bg, text } = useTheme();
  const isUnknown = voteResult === undefined;
  const result = resultOf(voteResult, detail.status);
  const choices = CHOICES.map(choice => ({ ...choice, share: Number(result?.[choice.rate] ?? 0) }));
  const isEmpty = choices.every(({ share }) => share === 0);
  return (
    <RadialGradientCanvas
      colors={[`${GREY}30`, `${GREY}00`]}
      positions={[0, 0.44]}
      containerStyle={styles.card}
    >
      <Touchable touchMargin={8} disabled={isUnknown} onPress={onViewDetail} style={styles.header}>
        <ThemeAppText bold fontSize={16} style={styles.grows}>
          {VOTE_RECORDS[detail.status]?.title}
        </ThemeAppText>
        {!isUnknown && <SvgIcon name="right-arrow" size={14} color={text.textColorSecondary} />}
      </Touchable>
      <View style={styles.bar}>
        {choices.map(
          ({ rate, colors, share }) =>
            (isEmpty || share > 0) && (
              <LinearGradient
                key={rate}
                colors={colors}
                start={{ x: 0, y: 0 }}
                end={{ x: 1, y: 0 }}
                style={[styles.segment, { flexGrow: isEmpty ? 1 : share }]}
              />
            ),
        )}
      </View>
      <View style={styles.cards}>
        {choices.map(({ rate, label, color, share }) => (
          <VoteStatCard key={rate} {...{ label, color }} text={isUnknown ? '-' : rateText(share)} />
        ))}
      </View>
      <View style={[styles.divider, { backgroundColor: bg.bgColorTertiary }]} />
      <DataItems detail={detail} color={GREY} />
      <MembersList members={detail.roadmapMembers} />
    </RadialGradientCanvas>
  );
}

/** "30.50%", but "30%" for whole percentages. */
const rateText = (rate: number) => `${(rate * 100).toFixed(2).replace(/\.00$/, '')}%`;

type CardProps = { label: string; color: string; text: string };

function VoteStatCard({ label, color, text }: CardProps) {
  const { bg } = useTheme();
  return (
    <View style={[styles.stat, { backgroundColor: `${bg.bgColorTertiary}80` }]}>
      <View style={styles.label}>
        <View style={[styles.dot, { backgroundColor: color }]} />
        <ThemeAppText fontSize={12} tone="secondary">
          {label}
        </ThemeAppText>
      </View>
      <ThemeAppText bold fontSize={16}>
        {text}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grows: { flex: 1 },
  bar: { height: 24, flexDirection: 'row', gap: 3 },
  segment: { flexBasis: 0, borderRadius: 4 },
  cards: { flexDirection: 'row', gap: 8 },
  stat: { flex: 1, gap: 6, padding: 12, borderRadius: 12 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  divider: { height: StyleSheet.hairlineWidth },
});
