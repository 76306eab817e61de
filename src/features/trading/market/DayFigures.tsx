import { StyleSheet, View } from 'react-native';
import { toPlainDecimal } from '@/core/formats/numbers';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { ThemeAppText } from '@/ui/theme/components';
import { useSize } from '@/ui/use-size';
import { fittingSize, needsTwoLines } from '../shared/fitting-size';

/** A number is rounded to 2 decimals, a text stays as it is. */
type Figure = readonly [title: string, value: number | string | null | undefined];

const SIZE = 16;
const GAP = 8;
/** In a column less wide than this, a long name would need a third line. */
const NARROW = 76;

/** Figures over their names, in one row and one size: the largest in which the longest fits. */
export function DayFigures({ figures }: { figures: readonly Figure[] }) {
  const [{ width }, measure] = useSize();
  const column = (width - GAP * (figures.length - 1)) / figures.length;
  const texts = figures.map(
    ([, value]) => (typeof value === 'number' ? toPlainDecimal(value, 2) : value) || '0',
  );
  const fontSize = Math.min(...texts.map(text => (width ? fittingSize(text, column, SIZE) : SIZE)));
  const isLong = width > 0 && texts.some(text => needsTwoLines(text, column));
  return (
    <RadialGradientCard containerStyle={styles.card}>
      <View onLayout={measure} style={styles.row}>
        {figures.map(([title], place) => (
          <View key={title} style={styles.column}>
            <ThemeAppText
              bold
              numberOfLines={isLong ? 2 : 1}
              fontSize={fontSize}
              lineHeight={isLong ? 12 : 20}
              style={styles.figure}
            >
              {texts[place]}
            </ThemeAppText>
            <ThemeAppText
              fontSize={width && column < NARROW ? 11 : 12}
              lineHeight={16}
              tone="secondary"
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
  card: { marginTop: 18, paddingHorizontal: 12 },
  row: { flexDirection: 'row', gap: GAP },
  column: { flex: 1, gap: 4 },
  figure: { maxWidth: '100%', ...{ wordBreak: 'break-all' } },
});
