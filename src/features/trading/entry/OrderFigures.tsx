import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { formatTradeValue } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';
import { fittingSize } from '@/ui/fitting-size';

/** Width that is not available to the total: margins and unit, and the title when it is beside them. */
const RESERVED_WIDTH = { titleAbove: 110, titleBeside: 180 };

type TotalProps = { title: string; total: string; unit: string; isDense: boolean };

/** Total of the order, with a font size that fits on one line. */
export function TotalInfo({ title, total, unit, isDense }: TotalProps) {
  const { width } = useWindowDimensions();
  const room = width - RESERVED_WIDTH[isDense ? 'titleBeside' : 'titleAbove'];
  const shown = total || '0';
  return (
    <View style={isDense ? styles.beside : styles.total}>
      <ThemeAppText fontSize={16}>{title}</ThemeAppText>
      <View style={styles.figure}>
        <ThemeAppText
          bold
          fontSize={fittingSize(shown, room, 28)}
          lineHeight={34}
          numberOfLines={1}
        >
          {shown}
        </ThemeAppText>
        <ThemeAppText bold>{unit}</ThemeAppText>
      </View>
    </View>
  );
}

type DetailProps = { label: string; value?: string; suffix?: string; align?: 'left' | 'right' };

/** Labelled amount below the fields, such as the available balance or the fee. */
export function TradeDetailItem({ label, value, suffix, align = 'left' }: DetailProps) {
  const shown = value === undefined ? '-' : formatTradeValue(value);
  return (
    <View style={[styles.detail, align === 'right' && styles.right]}>
      <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
        {label}
      </ThemeAppText>
      <ThemeAppText lineHeight={20}>{suffix ? `${shown} (${suffix})` : shown}</ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  total: { gap: 4 },
  beside: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: 12,
  },
  figure: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  detail: { width: '50%', gap: 2, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end' },
});
