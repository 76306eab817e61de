import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/theme';
import { TabItems } from './TabItems';
import { useTabLayouts, type TabBarProps, type TabKey } from './use-tab-layouts';

type Props<Key extends TabKey> = TabBarProps<Key> & {
  /** Line height of the labels, which sets the height of the bar. */
  lineHeight?: number;
};

/** Plain tab bar. Selects the first tab if none is selected. */
export function Tabs<Key extends TabKey>(props: Props<Key>) {
  const { textColor: ownColor } = useTheme().theme;
  const { tabList, value, setValue, onChange, fontSize = 14, lineHeight = 42 } = props;
  const { textColor = ownColor, activeTextColor = ownColor, indicatorWidth = 16 } = props;
  const { measure, selected } = useTabLayouts(tabList, value);

  const left = useSharedValue(0);
  const target = selected && selected.x + (selected.width - indicatorWidth) / 2;
  useEffect(() => {
    if (target !== undefined) left.set(withTiming(target, { duration: 300 }));
  }, [target, left]);
  const indicator = useAnimatedStyle(() => ({ transform: [{ translateX: left.get() }] }));

  const press = (key: Key) => {
    setValue(key);
    onChange?.(key);
  };
  const selectFirst = () => {
    const [first] = tabList;
    if (first && (value === undefined || value === '')) press(first.key);
  };

  return (
    <View
      accessibilityRole="tablist"
      onLayout={selectFirst}
      style={[styles.bar, props.centered && styles.centred, props.containerStyle]}
    >
      <TabItems
        {...props}
        measure={measure}
        onPress={press}
        style={styles.tab}
        labelStyle={selected => ({
          fontSize,
          lineHeight,
          color: selected ? activeTextColor : textColor,
          fontWeight: selected ? 'bold' : '400',
        })}
      />
      <Animated.View
        pointerEvents="none"
        style={[
          styles.indicator,
          { width: indicatorWidth, backgroundColor: props.indicatorBgColor ?? ownColor },
          indicator,
        ]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', marginBottom: 16 },
  centred: { justifyContent: 'center' },
  tab: { paddingHorizontal: 8 },
  indicator: { position: 'absolute', left: 0, bottom: 0, height: 2 },
});
