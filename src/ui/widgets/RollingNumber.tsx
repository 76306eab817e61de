import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Amount } from '@/core/formats/numbers';
import { AppText } from '@/ui/AppText';
import { rollingText } from './rolling-text';
import { TickerColumn, type RollProps } from './TickerColumn';

type Props = Partial<RollProps> & {
  value: Amount;
  /** Returns the displayed text. Replaces `useGrouping` and `toFixed`. */
  formatter?: (value: Amount) => string;
  /** Separates thousands with commas. */
  useGrouping?: boolean;
  /** Maximum number of decimals. Trailing zeros are dropped. */
  toFixed?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** Amount whose digits roll into place when it appears or changes. */
export function RollingNumber(props: Props) {
  const { value, formatter, useGrouping, toFixed, containerStyle, ...roll } = props;
  const { fontSize = 24, lineHeight = fontSize * 1.25, duration = 800 } = roll;
  const text = formatter ? formatter(value) : rollingText(value, { useGrouping, toFixed });
  return (
    <View style={[styles.row, containerStyle]}>
      <View style={styles.row} aria-hidden>
        {[...text].map((digit, place) => (
          <TickerColumn key={place} {...roll} {...{ digit, fontSize, lineHeight, duration }} />
        ))}
      </View>
      {/* the whole amount as one text, for screen readers */}
      <AppText numberOfLines={1} style={styles.forScreenReaders}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  forScreenReaders: { ...StyleSheet.absoluteFill, color: 'transparent', pointerEvents: 'none' },
});
