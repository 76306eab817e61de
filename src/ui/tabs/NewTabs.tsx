import { useEffect, useRef, useState } from 'react';
import {
  Keyboard,
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type LayoutChangeEvent,
} from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnUI } from 'react-native-worklets';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { TabItems } from './TabItems';
import { useTabLayouts, type TabBarProps, type TabKey, type TabLayout } from './use-tab-layouts';

type Props<Key extends TabKey> = TabBarProps<Key> & {
  /** Makes the bar scrollable and centres the selected tab. */
  scrollEnabled?: boolean;
};

/** Springs for the leading and the trailing edge of the indicator. */
const LEADING = { mass: 1, damping: 20, stiffness: 250 };
const TRAILING = { mass: 1, damping: 25, stiffness: 150 };

/** Indicator that stretches towards the new tab and then contracts. */
function useIndicator(tab: TabLayout | undefined, indicatorWidth: number) {
  const left = useSharedValue(0);
  const right = useSharedValue(0);
  const placed = useSharedValue(false);
  const target = tab && tab.x + (tab.width - indicatorWidth) / 2;

  useEffect(() => {
    if (target === undefined) return;
    scheduleOnUI(() => {
      'worklet';
      const end = target + indicatorWidth;
      if (placed.get()) {
        const toTheRight = target > left.get();
        left.set(withSpring(target, toTheRight ? TRAILING : LEADING));
        right.set(withSpring(end, toTheRight ? LEADING : TRAILING));
      } else {
        left.set(target);
        right.set(end);
        placed.set(true);
      }
    });
  }, [target, indicatorWidth, left, right, placed]);

  return useAnimatedStyle(() => ({
    opacity: placed.get() ? 1 : 0,
    width: Math.max(right.get() - left.get(), 0),
    transform: [{ translateX: left.get() }],
  }));
}

/** Scrolls the selected tab to the middle of the bar. */
function useCentring(enabled: boolean, tab: TabLayout | undefined) {
  const scroller = useRef<ScrollView>(null);
  const [width, setWidth] = useState(useWindowDimensions().width);
  useEffect(() => {
    if (!enabled || !tab) return;
    const middle = tab.x - width / 2 + tab.width / 2;
    scroller.current?.scrollTo({ x: Math.max(0, middle), animated: true });
  }, [enabled, tab, width]);
  const measureBar = ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width);
  return { scroller, measureBar };
}

/** Standard tab bar. */
export function NewTabs<Key extends TabKey>(props: Props<Key>) {
  const { theme } = useTheme();
  const {
    tabList,
    value,
    setValue,
    onChange,
    fontSize = 14,
    textColor = COLORS.textSecondary,
  } = props;
  const { activeTextColor = theme.colors.text.textColorPrimary, centered, scrollEnabled } = props;
  const { measure, selected } = useTabLayouts(tabList, value);
  const indicator = useIndicator(selected, props.indicatorWidth ?? 16);
  const { scroller, measureBar } = useCentring(!!scrollEnabled, selected);

  const press = (key: Key) => {
    Keyboard.dismiss();
    setValue(key);
    onChange?.(key);
  };

  const row = (
    <View accessibilityRole="tablist" style={[styles.row, centered && styles.centred]}>
      <TabItems
        {...props}
        measure={measure}
        onPress={press}
        touchMargin={GAP / 2}
        style={styles.tab}
        labelStyle={selected => ({ fontSize, color: selected ? activeTextColor : textColor })}
      />
      <Animated.View
        pointerEvents="none"
        style={[
          styles.indicator,
          { backgroundColor: props.indicatorBgColor ?? theme.primary },
          indicator,
        ]}
      />
    </View>
  );

  if (!scrollEnabled) return <View style={[styles.bar, props.containerStyle]}>{row}</View>;
  return (
    <ScrollView
      ref={scroller}
      horizontal
      scrollsToTop={false}
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={measureBar}
      style={[styles.bar, styles.scroller, props.containerStyle]}
      contentContainerStyle={centered && styles.filling}
    >
      {row}
    </ScrollView>
  );
}

const GAP = 16;

const styles = StyleSheet.create({
  bar: { marginBottom: 16 },
  scroller: { flexGrow: 0, flexShrink: 0 },
  filling: { flexGrow: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: GAP },
  centred: { flexGrow: 1, justifyContent: 'center' },
  tab: { paddingVertical: 8 },
  indicator: { position: 'absolute', left: 0, bottom: 0, height: 3, borderRadius: 2 },
});
