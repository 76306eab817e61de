import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useSize } from '@/ui/use-size';

/** What the list needs to know: `<PullRefreshList {...place} … />`. */
type Place = { scrollY: SharedValue<number>; contentContainerStyle: ViewStyle };

type Props = {
  /** Cards in it that take no presses let fingers through to the list: `pointerEvents="none"`. */
  header: ReactNode;
  /** Names the list. With another one everything begins at its top. */
  name: string;
  children: (place: Place) => ReactNode;
};

/**
 * A header that scrolls away with the rows of a list, and yet is there while the list loads or has none. A
 * header of the list itself would come with its first page only.
 */
export function HeaderOverList({ header, name, children }: Props) {
  const [{ height }, measure] = useSize();
  const scrollY = useSharedValue(0);
  const place = useAnimatedStyle(() => ({
    transform: [{ translateY: -Math.min(Math.max(scrollY.get(), 0), height) }],
  }));

  useEffect(() => {
    scrollY.set(withTiming(0));
  }, [name, scrollY]);

  return (
    <View style={styles.frame}>
      {height > 0 &&
        children({ scrollY, contentContainerStyle: { paddingTop: height, paddingBottom: 24 } })}
      <Animated.View pointerEvents="box-none" onLayout={measure} style={[styles.header, place]}>
        {header}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, overflow: 'hidden' },
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
});
