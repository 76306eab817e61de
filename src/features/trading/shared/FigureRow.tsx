import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { toPlainDecimal } from '@/core/formats/numbers';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { ThemeAppText } from '@/ui/theme/components';
import { useSize } from '@/ui/use-size';
import { fittingSize, needsTwoLines } from '@/ui/fitting-size';

/** A number is rounded to 2 decimals, a text stays as it is. */
type Figure = readonly [title: string, value: number | string | null | undefined];

type Props = {
  figures: readonly Figure[];
  /** The last column ends where the row does, and the others stand evenly before it. */
  spread?: boolean;
  style?: StyleProp<ViewStyle>;
};

const SIZE = 16;
const GAP = 8;
/** In a column less wide than this, a long name would need a third line. */
const NARROW = 76;

/** Figures over their names, in one row and one size: the largest in which the longest fits. */
export function FigureRow({ figures, spread, style }: Props) {
  const [{ width }, measure] = useSize();
  const column = (width - GAP * (figures.length - 1)) / figures.length;
  const texts = figures.map(
    ([, value]) => (typeof value === 'number' ? toPlainDecimal(value, 2) : value) || '0',
  );
  const fontSize = Math.min(...texts.map(text => (width ? fittingSize(text, column, SIZE) : SIZE)));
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
              fontSize={width && column < NARROW ? 11 : 12}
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
  figure: { maxWidth: '100%', ...{ wordBreak: 'break-all' } },
});
