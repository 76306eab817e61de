import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { useSize } from '@/ui/use-size';

const SPRING = { mass: 0.8, damping: 18, stiffness: 180 };
const MARGIN = 4;

type Option<Key> = { key: Key; label: string };

type Props<Key extends string> = {
  value: Key;
  options: readonly Option<Key>[];
  /** Also called for the active tab. */
  onChange: (key: Key) => void;
};

/** Animated style that moves a marker to segment `place` with a spring. */
export function useSpringTo(place: number, width: number) {
  const left = useSharedValue(0);
  useEffect(() => {
    left.set(withSpring(Math.max(place, 0) * width, SPRING));
  }, [place, width, left]);
  return useAnimatedStyle(() => ({ transform: [{ translateX: left.get() }] }));
}

/** Tab bar with equally wide segments and a sliding marker. */
export function SegmentedTabs<Key extends string>({ value, options, onChange }: Props<Key>) {
  const { primary, bg, text } = useTheme();
  const [{ width }, measure] = useSize();
  const innerWidth = Math.max(0, width - 2 * MARGIN);
  const segmentWidth = innerWidth / options.length;
  const place = options.findIndex(({ key }) => key === value);
  const markStyle = useSpringTo(place, segmentWidth);
  return (
    <View
      accessibilityRole="tablist"
      onLayout={measure}
      style={[styles.track, { backgroundColor: bg.bgColorSecondary }]}
    >
      {innerWidth > 0 && (
        <Animated.View
          pointerEvents="none"
          style={[styles.mark, { width: segmentWidth, backgroundColor: primary }, markStyle]}
        />
      )}
      {options.map(({ key, label }) => {
        const selected = key === value;
        return (
          <Touchable
            key={key}
            accessibilityRole="tab"
            aria-selected={selected}
            onPress={() => onChange(key)}
            style={styles.option}
          >
            <ThemeAppText
              bold={selected}
              lineHeight={20}
              numberOfLines={1}
              color={selected ? text.textColorPrimary : text.textColorSecondary}
            >
              {label}
            </ThemeAppText>
          </Touchable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  track: { flexDirection: 'row', height: 40, padding: MARGIN, borderRadius: 20 },
  mark: { position: 'absolute', top: MARGIN, left: MARGIN, height: 32, borderRadius: 18 },
  option: { flex: 1, height: 32, alignItems: 'center', justifyContent: 'center' },
});
