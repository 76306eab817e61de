import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { toPlainDecimal } from '@/core/formats/numbers';
import { browserStyle } from '@/device/browser-style';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { ThemeAppText } from '@/ui/theme/components';
import { useSize } from '@/ui/use-size';
import { fittingSize, needsTwoLines } from '@/ui/fitting-size';

/** Numbers are rounded to 2 decimals, texts are shown unchanged. */
type Figure = readonly [title: string, value: number | string | null | undefined];

type Props = {
  figures: readonly Figure[];
  /** Aligns the first column left, the last one right and the others centred, instead of all left. */
  spread?: boolean;
  style?: StyleProp<ViewStyle>;
};

const FONT_SIZE = 16;
const GAP = 8;
/** In narrower columns, titles get a smaller font to stay within two lines. */
const NARROW_COLUMN = 76;

/** Row of figures with their titles below. All figures share the largest font size at which the longest fits. */
export function FigureRow({ figures, spread, style }: Props) {
  const [{ width }, measure] = useSize();
  const column = (width - GAP * (figures.length - 1)) / figures.length;
  const texts = figures.map(
    ([, value]) => (typeof value === 'number' ? toPlainDecimal(value, 2) : value) || '0',
  );
  const sizeOf = (text: string) => (width ? fittingSize(text, column, FONT_SIZE) : FONT_SIZE);
  const fontSize = Math.min(...texts.map(sizeOf));
  const isLong = width > 0 && texts.some(text => needsTwoLines(text, column));
  const alignOf = (place: number) => {
    if (!spread || place === 0) return styles.start;
    return place === figures.length - 1 ? styles.end : styles.middle;
  };
  return (
    <RadialGradientCard containerStyle={[styles.card, style]}>
      <View onLayout={measure} style={styles.row}>
        {figures.map(([title], place) => (
          <View key={title} style={styles.column}>
            <ThemeAppText
              bold
              numberOfLines={isLong ? 2 : 1}
              fontSize={fontSize}
              lineHeight={isLong ? 12 : 20}
              style={[styles.figure, alignOf(place)]}
            >
              {texts[place]}
            </ThemeAppText>
            <ThemeAppText
              fontSize={width && column < NARROW_COLUMN ? 11 : 12}
              lineHeight={16}
              tone="secondary"
              style={alignOf(place)}
            >
              {title}
            </ThemeAppText>
          </View>
        ))}
      </View>
    </RadialGradientCard>
  );
}

const styles = StyleSheet.create({
  card: { paddingHorizontal: 12 },
  row: { flexDirection: 'row', gap: GAP },
  column: { flex: 1, gap: 4 },
  start: { textAlign: 'left' },
  middle: { textAlign: 'center' },
  end: { textAlign: 'right' },
  figure: { maxWidth: '100%', ...browserStyle({ wordBreak: 'break-all' }) },
});
