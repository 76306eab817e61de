import { StyleSheet, type LayoutChangeEvent, type TextStyle, type ViewStyle } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import type { TabBarProps, TabKey } from './use-tab-layouts';

type Props<Key extends TabKey> = Pick<
  TabBarProps<Key>,
  'tabList' | 'value' | 'width' | 'activeTextStyle'
> & {
  measure: (key: Key, event: LayoutChangeEvent) => void;
  onPress: (key: Key) => void;
  touchMargin?: number;
  style: ViewStyle;
  labelStyle: (selected: boolean) => TextStyle;
};

/** Tabs of both tab bars. */
export function TabItems<Key extends TabKey>(props: Props<Key>) {
  return props.tabList.map(({ key, name }) => {
    const selected = key === props.value;
    return (
      <Touchable
        key={key}
        accessibilityRole="tab"
        aria-selected={selected}
        touchMargin={props.touchMargin}
        onLayout={event => props.measure(key, event)}
        onPress={() => props.onPress(key)}
        style={[styles.tab, { width: props.width }, props.style]}
      >
        <AppText numberOfLines={1} style={[props.labelStyle(selected), props.activeTextStyle]}>
          {name}
        </AppText>
      </Touchable>
    );
  });
}

const styles = StyleSheet.create({ tab: { alignItems: 'center' } });
