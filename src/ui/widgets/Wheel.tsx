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
  /** Called when the wheel stops at another item. */
  onChange: (value: Value) => void;
  /** Accessible name: what is selected. */
  label?: string;
};

const ROW_HEIGHT = 40;
/** Visible rows above and below the selected one. */
const ROWS_AROUND = 2;
const HEIGHT = ROW_HEIGHT * (2 * ROWS_AROUND + 1);
/** How far ahead the speed at release is projected to choose the next row, in seconds. */
const MOMENTUM_S = 0.25;
const SETTLE = { stiffness: 240, damping: 30, mass: 1, overshootClamping: true };

const KEYS: Readonly<Record<string, number>> = { ArrowUp: -1, ArrowDown: 1 };

/** Column of a picker. Turned by drag, mouse wheel and arrow keys. */
export function Wheel<Value>({ items, value, onChange, label }: Props<Value>) {
  const chosen = Math.max(
    0,
    items.findIndex(item => item.value === value),
  );
  const last = items.length - 1;
  /** Scroll position in rows. */
  const position = useSharedValue(chosen);
  const start = useSharedValue(chosen);

  const select = (place: number) => {
    const item = items[place];
    if (item && item.value !== value) onChange(item.value);
  };
  const turnTo = (place: number) => {
    const target = Math.min(last, Math.max(0, place));
    position.set(withSpring(target, SETTLE));
    select(target);
  };

  // follows changes of `value` and `items` by the parent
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
      const free = start.get() - translationY / ROW_HEIGHT;
      // dragging beyond the ends is damped
      const inside = Math.min(last, Math.max(0, free));
      position.set(inside + (free - inside) / 3);
    })
    .onEnd(drag => {
      const target = Math.round(
        position.get() - (speedAtRelease(drag).y * MOMENTUM_S) / ROW_HEIGHT,
      );
      const place = Math.min(last, Math.max(0, target));
      position.set(withSpring(place, SETTLE));
      scheduleOnRN(select, place);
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
          // browser-only events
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
      display: far > ROWS_AROUND + 1 ? 'none' : 'flex',
      opacity: Math.max(0, 1 - far * 0.32),
      transform: [{ translateY: away * ROW_HEIGHT }, { scale: 1 - Math.min(far, 3) * 0.07 }],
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
    top: ROWS_AROUND * ROW_HEIGHT,
    left: 4,
    right: 4,
    height: ROW_HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
  },
});
