import { useState } from 'react';
import type { LayoutChangeEvent, StyleProp, TextStyle, ViewStyle } from 'react-native';

export type TabKey = string | number;

type Tab<Key extends TabKey> = { key: Key; name: string };

/** Props shared by both tab bars. The parent stores the selected key and renders the content. */
export type TabBarProps<Key extends TabKey> = {
  tabList: readonly Tab<Key>[];
  /** Key of the selected tab. */
  value: Key | undefined;
  setValue: (key: Key) => void;
  /** Called after `setValue`, also for a press on the selected tab. */
  onChange?: (key: Key) => void;
  fontSize?: number;
  textColor?: string;
  activeTextColor?: string;
  indicatorBgColor?: string;
  /** Additional style for the labels of all tabs, despite its name. */
  activeTextStyle?: StyleProp<TextStyle>;
  /** Fixed width of every tab. */
  width?: number;
  indicatorWidth?: number;
  centered?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
};

export type TabLayout = { x: number; width: number };

/** Measures the tabs and returns the layout of the selected one. */
export function useTabLayouts<Key extends TabKey>(
  tabList: readonly Tab<Key>[],
  value: Key | undefined,
) {
  const [layouts, setLayouts] = useState<ReadonlyMap<Key, TabLayout>>(new Map());

  const measure = (key: Key, { nativeEvent }: LayoutChangeEvent) => {
    const { x, width } = nativeEvent.layout;
    setLayouts(old => {
      const known = old.get(key);
      if (known?.x === x && known.width === width) return old;
      return new Map(old).set(key, { x, width });
    });
  };

  const selected = tabList.find(({ key }) => key === value);
  return { measure, selected: selected && layouts.get(selected.key) };
}
