import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  cancelAnimation,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  type SharedValue,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { speedAtRelease } from '@/device/finger-speed';
import { ThemeAppText } from '@/ui/theme/components';

export type WheelItem<Value> = { label: string; value: Value };

type Props<Value> = {
  items: readonly WheelItem<Value>[];
  value: Value;
  /** The wheel has come to rest on another item. */
  onChange: (value: Value) => void;
  /** What is chosen, for those who use a screen reader. */
  label?: string;
};

const ROW = 40;
/** Rows in sight above and below the chosen one. */
const AROUND = 2;
const HEIGHT = ROW * (2 * AROUND + 1);
/** Seconds for which a wheel that was let go turns on. */
const MOMENTUM_S = 0.25;
const SETTLE = { stiffness: 240, damping: 30, mass: 1, overshootClamping: true };

const KEYS: Readonly<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 };

/** One column of choices that turns under a finger, a mouse wheel and the arrow keys. */
export function Wheel<Value>({ items, value, onChange, label }: Props<Value>) {
  const chosen = Math.max(
    0,
    items.findIndex(item => item.value === value),
  );
  const last = items.length - 1;
  /** In rows. */
  const position = useSharedValue(chosen);
  const start = useSharedValue(chosen);

  const rest = (place: number) => {
    const item = items[place];
    if (item && item.value !== value) onChange(item.value);
  };
  const turnTo = (place: number) => {
    const target = Math.min(last, Math.max(0, place));
    position.set(withSpring(target, SETTLE));
    rest(target);
  };

  // another value, or other items, from outside
  const follow = useEffectEvent(() => {
    if (Math.round(position.get()) !== chosen) position.set(withSpring(chosen, SETTLE));
  });
  useEffect(() => follow(), [chosen, last]);

  const turn = Gesture.Pan()
    .activeOffsetY([-4, 4])
    .onStart(() => {
      cancelAnimation(position);
      start.set(position.get());
    })
    .onUpdate(({ translationY }) => {
      const free = start.get() - translationY / ROW;
      // beyond its ends the wheel follows only in part
      const inside = Math.min(last, Math.max(0, free));
      position.set(inside + (free - inside) / 3);
    })
    .onEnd(drag => {
      const target = Math.round(position.get() - (speedAtRelease(drag).y * MOMENTUM_S) / ROW);
      const place = Math.min(last, Math.max(0, target));
      position.set(withSpring(place, SETTLE));
      scheduleOnRN(rest, place);
    });

  return (
    <GestureDetector gesture={turn}>
      <View
        accessible
        accessibilityRole="adjustable"
        accessibilityLabel={label}
        aria-valuetext={items[chosen]?.label}
        accessibilityActions={[{ name: 'increment' }, { name: 'decrement' }]}
        onAccessibilityAction={({ nativeEvent: { actionName } }) =>
          turnTo(chosen + (actionName === 'increment' ? 1 : -1))
        }
        tabIndex={0}
        style={styles.wheel}
        {...{
          // only a browser has these
          onWheel: ({ deltaY }: { deltaY: number }) => turnTo(chosen + Math.sign(deltaY)),
          onKeyDown: (event: { key: string; preventDefault: () => void }) => {
            const step = KEYS[event.key];
            if (!step) return;
            event.preventDefault();
            turnTo(chosen + step);
          },
        }}
      >
        {items.map((item, place) => (
          <Row key={place} place={place} position={position}>
            {item.label}
          </Row>
        ))}
      </View>
    </GestureDetector>
  );
}

type RowProps = { place: number; position: SharedValue<number>; children: string };

function Row({ place, position, children }: RowProps) {
  const look = useAnimatedStyle(() => {
    const away = place - position.get();
    const far = Math.abs(away);
    return {
      display: far > AROUND + 1 ? 'none' : 'flex',
      opacity: Math.max(0, 1 - far * 0.32),
      transform: [{ translateY: away * ROW }, { scale: 1 - Math.min(far, 3) * 0.07 }],
    };
  });
  return (
    <Animated.View style={[styles.row, look]}>
      <ThemeAppText fontSize={16} lineHeight={22} numberOfLines={1}>
        {children}
      </ThemeAppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1, height: HEIGHT, overflow: 'hidden', outlineWidth: 0, userSelect: 'none' },
  row: {
    position: 'absolute',
    top: AROUND * ROW,
    left: 4,
    right: 4,
    height: ROW,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
