import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { AppText } from '@/ui/AppText';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { BORDER, grab, percentAt, THUMB } from './slider';

/** Extends the touch area beyond the track. */
const MARGIN = { vertical: 20, horizontal: 10 };
/** Percentage by which a screen reader changes the value. */
const STEP = 5;

const BUY_COLORS = [COLORS.secondary, COLORS.primary] as const;
const SELL_COLORS = ['#D0F4EA', COLORS.green] as const;

type Props = {
  /** Whole percent. */
  value: number;
  onChange: (value: number) => void;
  /** 0 for the colours of buying, otherwise those of selling. */
  type: number;
  /** For screen readers. */
  label?: string;
};

/** Slider for choosing a share of a balance, from 0 to 100 %. */
export function TradeAmountSlider({ value, onChange, type, label }: Props) {
  const { bg, text } = useTheme();
  const colors = type === 0 ? BUY_COLORS : SELL_COLORS;
  const travel = useSharedValue(0);
  /** Current percentage. During a drag it is ahead of `value`. */
  const position = useSharedValue(value);
  const start = useSharedValue(value);
  const dragged = useSharedValue(false);

  useEffect(() => {
    if (!dragged.get()) position.set(value);
  }, [value, position, dragged]);

  const slide = Gesture.Pan()
    .minDistance(0)
    .onBegin(({ x }) => {
      if (travel.get() <= 0) return;
      const from = grab(position.get(), x - MARGIN.horizontal - BORDER, travel.get());
      const moved = from !== position.get();
      dragged.set(true);
      start.set(from);
      position.set(from);
      if (moved) scheduleOnRN(onChange, from);
    })
    .onUpdate(({ translationX }) => {
      if (!dragged.get()) return;
      const way = travel.get();
      const next = percentAt((start.get() / 100) * way + translationX, way);
      if (next === position.get()) return;
      position.set(next);
      scheduleOnRN(onChange, next);
    })
    .onFinalize(() => dragged.set(false));

  const thumb = useAnimatedStyle(() => ({
    transform: [{ translateX: (position.get() / 100) * travel.get() }],
  }));
  const fill = useAnimatedStyle(() => ({
    width: (position.get() / 100) * travel.get() + THUMB / 2,
  }));

  const step = (by: number) => onChange(Math.min(Math.max(value + by, 0), 100));
  const labelColor = { color: text.textColorSecondary };
  return (
    <View>
      <GestureDetector gesture={slide}>
        <View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel={label}
          accessibilityValue={{ min: 0, max: 100, now: value }}
          accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
          onAccessibilityAction={({ nativeEvent: { actionName } }) =>
            step(actionName === 'increment' ? STEP : -STEP)
          }
          style={styles.area}
        >
          <View
            style={[
              styles.track,
              { borderColor: bg.bgColorTertiary, backgroundColor: bg.bgColorTertiary },
            ]}
            onLayout={({ nativeEvent }) =>
              travel.set(nativeEvent.layout.width - 2 * BORDER - THUMB)
            }
          >
            <Animated.View style={[styles.fill, fill]}>
              <LinearGradient
                colors={colors}
                start={{ x: 0, y: 0 }}
                end={{ x: 1, y: 0 }}
                style={StyleSheet.absoluteFill}
              />
            </Animated.View>
            <Animated.View
              style={[styles.thumb, { backgroundColor: text.textColorPrimary }, thumb]}
            >
              <View style={[styles.dot, { backgroundColor: colors[1] }]} />
            </Animated.View>
          </View>
        </View>
      </GestureDetector>
      <View style={styles.labels} pointerEvents="none">
        <AppText style={[styles.label, labelColor, value < 10 && styles.hidden]}>0%</AppText>
        <AppText style={[styles.label, labelColor, value > 90 && styles.hidden]}>100%</AppText>
        <Animated.View style={[styles.current, thumb]}>
          <AppText style={[styles.label, { color: text.textColorPrimary }]}>{`${value}%`}</AppText>
        </Animated.View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  area: {
    paddingVertical: MARGIN.vertical,
    paddingHorizontal: MARGIN.horizontal,
    marginVertical: -MARGIN.vertical,
    marginHorizontal: -MARGIN.horizontal,
  },
  track: { height: 24, borderWidth: BORDER, borderRadius: 12 },
  fill: { height: 16, borderTopLeftRadius: 8, borderBottomLeftRadius: 8, overflow: 'hidden' },
  thumb: {
    position: 'absolute',
    top: (24 - THUMB) / 2 - BORDER,
    left: 0,
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 2px 6px rgba(0, 0, 0, 0.35)',
  },
  dot: { width: 18, height: 18, borderRadius: 9 },
  labels: { height: 18, marginTop: 6, flexDirection: 'row', justifyContent: 'space-between' },
  label: { fontSize: 12, lineHeight: 18, fontVariant: ['tabular-nums'] },
  hidden: { opacity: 0 },
  /** Centred on the thumb, and wide enough for "100%". */
  current: { position: 'absolute', left: BORDER + THUMB / 2 - 20, width: 40, alignItems: 'center' },
});
