import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props<Value> = {
  items: readonly { label: string; value: Value }[];
  value: Value;
  onChange: (value: Value) => void;
  /** Also calls `onChange` for a press on the selected item. */
  repeats?: boolean;
  /** Background of the selected item. Default: the primary colour. */
  color?: string;
  /** Highlights the selected item with coloured text on a pale background. */
  quiet?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
};

/** Row of filters that scrolls horizontally and centres the selected one. */
export function ChipBar<Value>(props: Props<Value>) {
  const { items, value, onChange, repeats, quiet, style, contentStyle } = props;
  const { bg, primary } = useTheme();
  const background = quiet ? styles.quiet : { backgroundColor: bg.bgColorSecondary };
  const chosenBackground = quiet ? styles.lit : { backgroundColor: props.color ?? primary };
  const bar = useRef<ScrollView>(null);
  const width = useRef(0);
  const layouts = useRef(new Map<number, { x: number; width: number }>());

  const centre = (index: number) => {
    const layout = layouts.current.get(index);
    if (!layout || !width.current) return;
    bar.current?.scrollTo({ x: Math.max(0, layout.x + layout.width / 2 - width.current / 2) });
  };
  // scrolls to an item that was selected elsewhere
  const centreChosen = useEffectEvent(() => centre(items.findIndex(item => item.value === value)));
  useEffect(() => centreChosen(), [value]);

  return (
    <ScrollView
      ref={bar}
      horizontal
      scrollsToTop={false}
      role="tablist"
      showsHorizontalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      style={[styles.bar, style]}
      contentContainerStyle={[styles.content, contentStyle]}
    >
      {items.map((item, index) => {
        const chosen = item.value === value;
        return (
          <Touchable
            key={index}
            accessibilityRole="tab"
            aria-selected={chosen}
            onLayout={({ nativeEvent }) => {
              layouts.current.set(index, nativeEvent.layout);
              if (chosen) centre(index);
            }}
            onPress={() => {
              centre(index);
              if (repeats || !chosen) onChange(item.value);
            }}
            style={[styles.chip, chosen ? chosenBackground : background]}
          >
            <ThemeAppText
              lineHeight={20}
              bold={chosen && !quiet}
              tone={chosen ? (quiet ? 'accent' : 'primary') : 'secondary'}
            >
              {item.label}
            </ThemeAppText>
          </Touchable>
        );
      })}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { flexGrow: 0 },
  content: { gap: 10, paddingHorizontal: 16 },
  chip: {
    height: 32,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 16,
  },
  quiet: { backgroundColor: 'rgba(36, 42, 56, 0.6)' },
  lit: { backgroundColor: 'rgba(136, 91, 255, 0.2)' },
});
