import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedReaction,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { scheduleOnRN } from 'react-native-worklets';
import { formatNumToString, type Amount } from '@/core/formats/numbers';
import type { Month } from '@/features/wallet/shared/month';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { TopNavBar } from '@/ui/page/TopNavBar';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { FilterChip } from '../FilterChip';
import { HeaderBackground } from './HeaderBackground';

/** Height when expanded, without the status bar. */
export const HEADER_HEIGHT = 164;
const COLLAPSED_HEIGHT = 90;
const COLLAPSE_DISTANCE = HEADER_HEIGHT - COLLAPSED_HEIGHT;

/** Scroll offsets at which the large totals have faded out, and the small ones start to fade in. */
const LARGE_END = COLLAPSE_DISTANCE * 0.5;
const SMALL_START = COLLAPSE_DISTANCE * 0.8;

type Shown = 'large' | 'small' | 'neither';

/** Which totals are visible. The others must not react to touches or screen readers. */
const useVisibleTotals = (scrollY: SharedValue<number>) => {
  const [shown, setShown] = useState<Shown>('large');
  useAnimatedReaction(
    (): Shown => {
      const offset = scrollY.get();
      if (offset < LARGE_END) return 'large';
      return offset > SMALL_START ? 'small' : 'neither';
    },
    (now, before) => {
      if (now !== before) scheduleOnRN(setShown, now);
    },
  );
  return shown;
};

type Props = {
  /** Scroll offset of the list, which collapses the header. */
  scrollY: SharedValue<number>;
  month: Month;
  inAmount: Amount;
  outAmount: Amount;
  businessType: string;
  setBusinessType: (type: string) => void;
  businessTypeColumns: readonly { label: string; value: string }[];
  onMonthPress: () => void;
};

/** Filters of the ledger, with the month's outflow and inflow. */
export function RecordHeader(props: Props) {
  const { scrollY, businessType, businessTypeColumns, onMonthPress } = props;
  const { bg } = useTheme();
  const { top } = useSafeAreaInsets();
  const { showSelectSheet } = useActionSheet();
  const month = String(props.month.month).padStart(2, '0');
  const shown = useVisibleTotals(scrollY);
  // unknown totals are shown as "-", not as 0
  const [outflow, inflow] = [props.outAmount, props.inAmount].map(amount =>
    amount == null ? '-' : formatNumToString(amount),
  );

  const background = useAnimatedStyle(() => ({
    height:
      top +
      interpolate(
        scrollY.get(),
        [0, COLLAPSE_DISTANCE],
        [HEADER_HEIGHT, COLLAPSED_HEIGHT],
        'clamp',
      ),
  }));
  const large = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [0, LARGE_END], [1, 0], 'clamp'),
    transform: [
      { translateY: interpolate(scrollY.get(), [0, COLLAPSE_DISTANCE], [0, -40], 'clamp') },
    ],
  }));
  const small = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [SMALL_START, COLLAPSE_DISTANCE], [0, 1], 'clamp'),
  }));

  const chooseType = () =>
    showSelectSheet({
      title: '业务类型',
      current: businessType,
      options: businessTypeColumns.map(({ label, value }) => ({
        key: value,
        name: label,
        callback: () => props.setBusinessType(value),
      })),
    });

  return (
    <View style={[styles.header, { height: top + HEADER_HEIGHT }]} pointerEvents="box-none">
      <Animated.View style={[styles.background, background]} pointerEvents="none">
        <HeaderBackground />
      </Animated.View>
      <Animated.View
        style={[styles.large, large]}
        pointerEvents={shown === 'large' ? 'box-none' : 'none'}
        aria-hidden={shown !== 'large'}
      >
        <Touchable
          accessibilityLabel={`${props.month.year}年${month}月`}
          onPress={onMonthPress}
          style={styles.month}
        >
          <ThemeAppText fontSize={12} lineHeight={16}>{`${props.month.year}年`}</ThemeAppText>
          <View style={styles.monthName}>
            <ThemeAppText bold fontSize={30} lineHeight={36}>
              {month}
            </ThemeAppText>
            <ThemeAppText>月</ThemeAppText>
            <FillArrow direction="down" size={8} color="#FFFFFF" />
          </View>
        </Touchable>
        <View style={styles.divider} />
        <Total label="流出(QEL)" value={outflow} />
        <Total label="流入(QEL)" value={inflow} />
      </Animated.View>
      <Animated.View
        style={[
          styles.summary,
          { top: top + COLLAPSED_HEIGHT, backgroundColor: bg.bgColorPrimary },
          small,
        ]}
        pointerEvents="none"
        aria-hidden={shown !== 'small'}
      >
        <ThemeAppText fontSize={12} lineHeight={18} numberOfLines={1}>
          {`${month}月 流出 ${outflow}(QEL) 流入 ${inflow}(QEL)`}
        </ThemeAppText>
      </Animated.View>
      <TopNavBar showTopNavBar backgroundColor="transparent" title="算力明细" />
      <View style={styles.filters} pointerEvents="box-none">
        <FilterChip primary onPress={chooseType}>
          {businessTypeColumns.find(({ value }) => value === businessType)?.label ?? businessType}
        </FilterChip>
        <Animated.View
          style={small}
          pointerEvents={shown === 'small' ? 'box-none' : 'none'}
          aria-hidden={shown !== 'small'}
        >
          <FilterChip primary onPress={onMonthPress}>{`${props.month.year}-${month}`}</FilterChip>
        </Animated.View>
      </View>
    </View>
  );
}

function Total({ label, value }: { label: string; value?: string }) {
  return (
    <View style={styles.total} pointerEvents="none">
      <ThemeAppText fontSize={12} lineHeight={16}>
        {label}
      </ThemeAppText>
      <ThemeAppText bold fontSize={18} lineHeight={36} numberOfLines={1} adjustsFontSizeToFit>
        {value}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  background: { position: 'absolute', top: 0, left: 0, right: 0 },
  large: {
    position: 'absolute',
    left: 16,
    right: 16,
    bottom: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 14,
  },
  month: { gap: 4 },
  monthName: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  divider: { width: 1, height: 36, backgroundColor: 'rgba(255, 255, 255, 0.25)' },
  total: { flex: 1, gap: 4 },
  summary: {
    position: 'absolute',
    left: 0,
    right: 0,
    height: 34,
    justifyContent: 'center',
    paddingHorizontal: 16,
  },
  filters: { flexDirection: 'row', gap: 10, paddingHorizontal: 16, paddingTop: 6 },
});
