import { useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Svg, { Defs, Line, LinearGradient, Pattern, Rect } from 'react-native-svg';
import { ASSET_CODE_QEL } from '@/core/constants';
import { formatTradeValue } from '@/core/formats/numbers';
import { gradientStops } from '@/ui/decorations/gradient';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { RoadmapRecord, RoadmapRecruitmentFailDetail } from '../api';
import { DataItems } from '../parts/DataItems';
import { MembersList } from '../parts/Members';
import { statusLook } from '../shared/model';
import { shortfallFigures, shortfallTexts } from './shortfall';

const RAISED = '#3ba7e4';
const RAISED_END = '#8cc4ff';

type Props = { detail: RoadmapRecord; shortfall: RoadmapRecruitmentFailDetail };

/** How far a fundraising came that fell short, against the line that it had to reach. */
export function FirstRaiseFailed({ detail, shortfall }: Props) {
  const { bg } = useTheme();
  const { color } = statusLook(detail.status);
  const texts = shortfallTexts(detail.status);
  const { standard, raised, line, gap } = shortfallFigures(detail, shortfall.progressRate);
  return (
    <RadialGradientCanvas
      colors={[`${color}30`, `${color}00`]}
      positions={[0, 0.44]}
      containerStyle={[styles.card, { borderColor: color }]}
    >
      <View style={styles.header}>
        <ThemeAppText accessibilityRole="header" bold fontSize={16} style={styles.grows}>
          {texts.title}
        </ThemeAppText>
        <View style={[styles.badge, { backgroundColor: `${color}1A` }]}>
          <SvgIcon name="enjoy" size={14} color={color} />
          <ThemeAppText fontSize={12} color={color}>{`距目标差 ${gap}`}</ThemeAppText>
        </View>
      </View>
      <ShortfallBar {...{ color, raised, line }} />
      <View style={styles.rate}>
        <ThemeAppText bold fontSize={20}>
          {shortfall.progressText || '0%'}
        </ThemeAppText>
        <ThemeAppText fontSize={12} tone="secondary">
          {texts.rate}
        </ThemeAppText>
      </View>
      <View style={styles.amounts}>
        <Amount label="实际募集" dot={RAISED} color={color} amount={detail.realFundAmount} />
        <Amount label="募集成功标准线" color={color} amount={standard} />
      </View>
      <View style={[styles.divider, { backgroundColor: bg.bgColorTertiary }]} />
      <DataItems detail={detail} color={color} />
      <MembersList members={detail.roadmapMembers} />
    </RadialGradientCanvas>
  );
}

const BAR = { height: 24, overhang: 4 };

type BarProps = { color: string; raised: number; line: number };

/** What was raised on a hatched ground, and the dashed line of success. */
function ShortfallBar({ color, raised, line }: BarProps) {
  const id = useId();
  const bar = { y: BAR.overhang, height: BAR.height, rx: 6 };
  return (
    <Svg width="100%" height={BAR.height + 2 * BAR.overhang} aria-hidden>
      <Defs>
        <Pattern
          id={`${id}hatching`}
          width={8}
          height={8}
          patternUnits="userSpaceOnUse"
          patternTransform="rotate(45)"
        >
          <Line x1={0} y1={0} x2={0} y2={8} stroke={color} strokeOpacity={0.25} strokeWidth={6} />
        </Pattern>
        <LinearGradient id={`${id}raised`}>{gradientStops([RAISED, RAISED_END])}</LinearGradient>
      </Defs>
      <Rect {...bar} width="100%" fill={`url(#${id}hatching)`} />
      {raised > 0 && <Rect {...bar} width={`${raised}%`} fill={`url(#${id}raised)`} />}
      <Line
        x1={`${line}%`}
        x2={`${line}%`}
        y1={0}
        y2={BAR.height + 2 * BAR.overhang}
        stroke={color}
        // at the very edge only half of it would be seen
        strokeWidth={line === 0 || line === 100 ? 4 : 2}
        strokeDasharray={[4, 3]}
      />
    </Svg>
  );
}

type AmountProps = {
  label: string;
  dot?: string;
  color: string;
  amount: Parameters<typeof formatTradeValue>[0];
};

function Amount({ label, dot, color, amount }: AmountProps) {
  return (
    <View style={[styles.amount, { backgroundColor: `${color}1A` }]}>
      <View style={styles.label}>
        {dot && <View style={[styles.dot, { backgroundColor: dot }]} />}
        <ThemeAppText fontSize={12} tone="secondary">
          {label}
        </ThemeAppText>
      </View>
      <ThemeAppText bold lineHeight={20}>
        {`${formatTradeValue(amount ?? 0)} ${ASSET_CODE_QEL}`}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { gap: 16, borderWidth: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  grows: { flex: 1 },
  badge: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 4,
    borderRadius: 12,
  },
  rate: { gap: 4 },
  amounts: { flexDirection: 'row', gap: 12 },
  amount: { flex: 1, gap: 4, padding: 12, borderRadius: 12 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  divider: { height: StyleSheet.hairlineWidth },
});
