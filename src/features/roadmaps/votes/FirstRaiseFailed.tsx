import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { formatTradeValue } from '@/core/formats/numbers';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { RoadmapRecord, RoadmapRecruitmentFailDetail } from '../shared/records';
import { DataItems } from '../parts/DataItems';
import { MembersList } from '../parts/Members';
import { FigureCard, RAISED, ShortfallBar } from '../parts/ShortfallBar';
import { statusLook } from '../shared/model';
import { shortfallFigures, shortfallTexts } from './shortfall';

type Props = { detail: RoadmapRecord; shortfall: RoadmapRecruitmentFailDetail };

/** Result of a fundraising that missed its target, compared with the amount needed for success. */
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
      <View>
        <ShortfallBar {...{ color, raised, line }} />
      </View>
      <View style={styles.rate}>
        <ThemeAppText bold fontSize={20}>
          {shortfall.progressText || '0%'}
        </ThemeAppText>
        <ThemeAppText fontSize={12} tone="secondary">
          {texts.rate}
        </ThemeAppText>
      </View>
      <View style={styles.amounts}>
        <FigureCard label="实际募集" dot={RAISED} color={color}>
          {`${formatTradeValue(detail.realFundAmount ?? 0)} ${ASSET_CODE_QEL}`}
        </FigureCard>
        <FigureCard label="募集成功标准线" color={color}>
          {`${formatTradeValue(standard)} ${ASSET_CODE_QEL}`}
        </FigureCard>
      </View>
      <View style={[styles.divider, { backgroundColor: bg.bgColorTertiary }]} />
      <DataItems detail={detail} color={color} />
      <MembersList members={detail.roadmapMembers} />
    </RadialGradientCanvas>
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
  divider: { height: StyleSheet.hairlineWidth },
});
