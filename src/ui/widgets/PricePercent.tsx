import { StyleSheet, View } from 'react-native';
import { toNumber, type Amount } from '@/core/formats/numbers';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { ThemeText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  /** Change in percent: 1.5 means 1.5 %. */
  percent: Amount;
  fontSize?: number;
  iconSize?: number;
};

/** Price change: rising is red, falling is green. */
export function PricePercent({ percent, fontSize = 16, iconSize }: Props) {
  const { theme, text } = useTheme();
  const change = toNumber(percent);
  const look =
    change > 0
      ? ({ color: theme.highColor, direction: 'up' } as const)
      : change < 0
        ? ({ color: theme.lowColor, direction: 'down' } as const)
        : { color: text.textColorPrimary };
  return (
    <View style={styles.row}>
      {'direction' in look && <FillArrow {...look} size={iconSize || fontSize - 4} />}
      <ThemeText bold fontSize={fontSize} color={look.color}>
        {change === 0 ? '0%' : `${change.toFixed(2)}%`}
      </ThemeText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
});
