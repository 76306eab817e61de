import { useEffect, type ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withTiming,
  type SharedValue,
} from 'react-native-reanimated';
import { useSize } from '@/ui/use-size';

/** Props for the list: `<PullRefreshList {...listProps} … />`. */
type ListProps = { scrollY: SharedValue<number>; contentContainerStyle: ViewStyle };

type Props = {
  /** Parts that cannot be pressed need `pointerEvents="none"`, so that the list below can be scrolled. */
  header: ReactNode;
  /** Identifies the list. A change scrolls the header back to the top. */
  name: string;
  children: (listProps: ListProps) => ReactNode;
};

/**
 * Header that scrolls away with the list, but stays visible while the list is loading or empty. A header of
 * the list itself would only appear with the first page.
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
