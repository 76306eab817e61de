import { StyleSheet, View, type FlexAlignType } from 'react-native';
import { toPlainDecimal } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';
import { useSize } from '@/ui/use-size';
import { fittingSize, needsTwoLines } from './fitting-size';

type Props = {
  title: string;
  /** A number is rounded to 2 decimals, a text stays as it is. */
  value: number | string | null | undefined;
  align?: FlexAlignType;
};

const SIZE = 16;
/** In a cell less wide than this, a long name would need a third line. */
const NARROW = 76;

/** A figure over its name, one of several in a row. A long figure is written smaller. */
export function InfoItem({ title, value, align = 'flex-start' }: Props) {
  const [{ width }, measure] = useSize();
  const shown = (typeof value === 'number' ? toPlainDecimal(value, 2) : value) || '0';
  const fontSize = width ? fittingSize(shown, width, SIZE) : SIZE;
  const isLong = width > 0 && needsTwoLines(shown, width);
  const textAlign = align === 'center' ? 'center' : align === 'flex-end' ? 'right' : 'left';
  return (
    <View onLayout={measure} style={[styles.cell, { alignItems: align }]}>
      <ThemeAppText
        bold
        numberOfLines={isLong ? 2 : 1}
        fontSize={fontSize}
        lineHeight={isLong ? 10 : 20}
        style={[styles.figure, { textAlign }]}
      >
        {shown}
      </ThemeAppText>
      <ThemeAppText
        fontSize={width && width < NARROW ? 11 : 12}
        lineHeight={16}
        tone="secondary"
        style={{ textAlign }}
      >
        {title}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1, gap: 4 },
  figure: { maxWidth: '100%', ...{ wordBreak: 'break-all' } },
});
