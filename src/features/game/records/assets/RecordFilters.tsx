import { StyleSheet, View } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useSpringTo } from './SegmentedTabs';

const PERIODS = {
  week: 'game:participationDetail.period.week',
  month: 'game:participationDetail.period.month',
  all: 'game:participationDetail.period.all',
} as const satisfies Record<string, LabelKey>;

export type RecordPeriodKey = keyof typeof PERIODS;

const KEYS = Object.keys(PERIODS) as RecordPeriodKey[];

const SEGMENT_WIDTH = 48;

type Props = {
  typeLabel: string;
  period: RecordPeriodKey;
  onPressType: () => void;
  onChangePeriod: (period: RecordPeriodKey) => void;
  /** For lists with only one record type. */
  typeDisabled?: boolean;
};

/** Filters a list by record type and period. */
export function RecordFilters(props: Props) {
  const { typeLabel, period, onPressType, onChangePeriod, typeDisabled } = props;
  const { t } = useTranslation();
  const { primary, bg, text } = useTheme();
  const mark = useSpringTo(KEYS.indexOf(period), SEGMENT_WIDTH);
  const ground = { backgroundColor: bg.bgColorSecondary };
  return (
    <View pointerEvents="box-none" style={styles.row}>
      <Touchable
        disabled={typeDisabled}
        touchMargin={8}
        onPress={onPressType}
        style={[styles.type, ground]}
      >
        <ThemeAppText fontSize={12} lineHeight={16} numberOfLines={1} style={styles.label}>
          {typeLabel}
        </ThemeAppText>
        {!typeDisabled && <FillArrow size={8} color={text.textColorSecondary} />}
      </Touchable>
      <View accessibilityRole="radiogroup" style={[styles.periods, ground]}>
        <Animated.View
          pointerEvents="none"
          style={[styles.mark, { backgroundColor: primary }, mark]}
        />
        {KEYS.map(key => (
          <Touchable
            key={key}
            accessibilityRole="radio"
            aria-checked={key === period}
            onPress={() => onChangePeriod(key)}
            style={styles.period}
          >
            <ThemeAppText
              fontSize={12}
              lineHeight={16}
              color={key === period ? '#FFFFFF' : text.textColorSecondary}
            >
              {t(PERIODS[key])}
            </ThemeAppText>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    height: 56,
    paddingHorizontal: 16,
  },
  type: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    height: 24,
    paddingHorizontal: 10,
    borderRadius: 14,
  },
  label: { flexShrink: 1 },
  periods: { flexDirection: 'row', height: 24, borderRadius: 14 },
  mark: { position: 'absolute', width: SEGMENT_WIDTH, height: 24, borderRadius: 14 },
  period: { width: SEGMENT_WIDTH, height: 24, alignItems: 'center', justifyContent: 'center' },
});
