import { useEffect, useEffectEvent, useRef } from 'react';
import { ScrollView, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { BrandGradient } from '@/ui/decorations/BrandGradient';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props<Value> = {
  items: readonly { label: string; value: Value }[];
  value: Value;
  onChange: (value: Value) => void;
  /** A press on the chosen one is told too. */
  repeats?: boolean;
  /** The chosen one is faintly lit in place of the brand gradient. */
  quiet?: boolean;
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
};

/** Filters in one line, which may be longer than the screen: the chosen one moves to the middle. */
export function ChipBar<Value>(props: Props<Value>) {
  const { items, value, onChange, repeats, quiet, style, contentStyle } = props;
  const { bg } = useTheme();
  const ground = quiet ? styles.quiet : { backgroundColor: bg.bgColorSecondary };
  const bar = useRef<ScrollView>(null);
  const width = useRef(0);
  const places = useRef(new Map<number, { x: number; width: number }>());

  const centre = (index: number) => {
    const place = places.current.get(index);
    if (!place || !width.current) return;
    bar.current?.scrollTo({ x: Math.max(0, place.x + place.width / 2 - width.current / 2) });
  };
  // it may have been chosen elsewhere
  const centreChosen = useEffectEvent(() => centre(items.findIndex(item => item.value === value)));
  useEffect(() => centreChosen(), [value]);

  return (
    <ScrollView
      ref={bar}
      horizontal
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
              places.current.set(index, nativeEvent.layout);
              if (chosen) centre(index);
            }}
            onPress={() => {
              centre(index);
              if (repeats || !chosen) onChange(item.value);
            }}
            style={[styles.chip, chosen && quiet ? styles.lit : ground]}
          >
            {chosen && !quiet && <BrandGradient style={StyleSheet.absoluteFill} />}
            <ThemeAppText
              lineHeight={20}
              tone={chosen ? (quiet ? 'accent' : 'inverse') : 'secondary'}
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
    overflow: 'hidden',
  },
  quiet: { backgroundColor: 'rgba(36, 42, 56, 0.6)' },
  lit: { backgroundColor: 'rgba(136, 91, 255, 0.2)' },
});
