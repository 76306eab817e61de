import { StyleSheet, View } from 'react-native';
import type { Amount } from '@/core/formats/numbers';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { textColorOn } from '@/ui/theme/tokens';
import type { RoadmapListItem } from '../shared/records';
import { MarkIcon } from '../parts/ActionBar';
import { amountText } from '../parts/amount-text';
import { statusLook } from '../shared/model';
import { ROAD_MAP_CARD_PROGRESS, tenBlocks } from './progress';
import { ProgressBlocks } from './ProgressBlocks';

/** Card of a roadmap with its periods, its progress and a button that opens it. */
export function RoadMapCard(props: { roadmap: RoadmapListItem; onAction: () => void }) {
  const { roadmap, onAction } = props;
  const { bg } = useTheme();
  const { text, color } = statusLook(roadmap.status);
  const textColor = textColorOn(color);
  const progress = ROAD_MAP_CARD_PROGRESS.find(row => row.statuses.includes(roadmap.status));
  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={styles.line}>
        <ThemeAppText bold fontSize={16} numberOfLines={1} style={styles.grows}>
          {roadmap.roadmapName}
        </ThemeAppText>
        <View style={[styles.badge, { backgroundColor: `${color}1A` }]}>
          <ThemeAppText fontSize={12} color={color}>
            {text}
          </ThemeAppText>
        </View>
      </View>
      <View style={styles.amounts}>
        {Number(roadmap.raisedQelAmount) > 0 && (
          <Labelled label="已募集：" value={roadmap.raisedQelAmount} />
        )}
        <Labelled label="目标：" value={roadmap.targetQelAmount} />
      </View>
      <Period
        label="投票时间段"
        start={roadmap.voteStartTime}
        end={roadmap.voteEndTime}
        left={roadmap.votingTimeRemaining}
        color={color}
      />
      <Period
        label="执行时间段"
        start={roadmap.executionStartTime}
        end={roadmap.executionEndTime}
        left={roadmap.executionTimeRemaining}
        color={color}
      />
      {progress && <Progress row={progress} rate={roadmap[progress.rate]} color={color} />}
      <View style={[styles.line, styles.footer, { borderTopColor: bg.bgColorTertiary }]}>
        <ThemeAppText bold numberOfLines={1} style={styles.grows}>
          {`${roadmap.powAmountPerDay ?? 0} PoW/每日`}
        </ThemeAppText>
        <Button
          type="default"
          rounded
          onPress={onAction}
          style={[styles.button, { backgroundColor: color }]}
          contentStyle={styles.buttonContent}
          textStyle={[styles.buttonText, { color: textColor }]}
        >
          {progress?.button && <MarkIcon mark={progress.button.mark} color={textColor} />}
          {progress?.button?.label ?? '路线详情'}
        </Button>
      </View>
    </View>
  );
}

function Labelled({ label, value }: { label: string; value: Amount }) {
  return (
    <ThemeAppText fontSize={12} tone="secondary">
      {label}
      <ThemeAppText bold fontSize={12}>
        {amountText(value)}
      </ThemeAppText>
    </ThemeAppText>
  );
}

type Time = string | null | undefined;

type PeriodProps = { label: string; start: Time; end: Time; left: Time; color: string };

const dayOf = (time: Time) => time?.slice(0, 10) || '-';

function Period({ label, start, end, left, color }: PeriodProps) {
  return (
    <View style={styles.period}>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        {label}
      </ThemeAppText>
      <View style={styles.dates}>
        <ThemeAppText fontSize={12} lineHeight={18}>
          {start || end ? `${dayOf(start)} - ${dayOf(end)}` : '-'}
        </ThemeAppText>
        {left ? (
          <ThemeAppText fontSize={12} lineHeight={18} color={color}>
            {`剩余${left}`}
          </ThemeAppText>
        ) : null}
      </View>
    </View>
  );
}

type ProgressProps = { row: (typeof ROAD_MAP_CARD_PROGRESS)[number]; rate: Amount; color: string };

function Progress({ row, rate, color }: ProgressProps) {
  const { text, ...blocks } = tenBlocks(rate);
  return (
    <View style={styles.progress}>
      <ThemeAppText fontSize={12} tone="secondary">
        {row.label}
      </ThemeAppText>
      <View style={styles.line}>
        <View style={styles.grows}>
          <ProgressBlocks picture={row.picture} size={row.size} color={color} {...blocks} />
        </View>
        <ThemeAppText bold color={color} style={styles.percent}>
          {text}
        </ThemeAppText>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderRadius: 16 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grows: { flex: 1 },
  badge: { paddingHorizontal: 8, paddingVertical: 4, borderRadius: 12 },
  amounts: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 16, rowGap: 4 },
  period: { flexDirection: 'row', gap: 8 },
  dates: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'flex-end',
    columnGap: 8,
  },
  progress: { gap: 8 },
  percent: { width: 65, textAlign: 'right' },
  footer: { paddingTop: 12, borderTopWidth: StyleSheet.hairlineWidth },
  button: { height: 30 },
  buttonContent: { gap: 6 },
  buttonText: { fontSize: 13, fontWeight: 'bold' },
});
