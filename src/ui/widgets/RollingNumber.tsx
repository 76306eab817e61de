import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import type { Amount } from '@/core/formats/numbers';
import { AppText } from '@/ui/AppText';
import { rollingText } from './rolling-text';
import { TickerColumn, type RollProps } from './TickerColumn';

type Props = Partial<RollProps> & {
  value: Amount;
  /** Gives the text itself, in place of `useGrouping` and `toFixed`. */
  formatter?: (value: Amount) => string;
  /** Commas between groups of thousands. */
  useGrouping?: boolean;
  /** At most that many decimals, without trailing zeros. */
  toFixed?: number;
  containerStyle?: StyleProp<ViewStyle>;
};

/** An amount whose digits roll to their place when it is first shown and whenever it changes. */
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
      {/* the amount as one text, for those who hear the screen */}
      <AppText numberOfLines={1} style={styles.heard}>
        {text}
      </AppText>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  heard: { ...StyleSheet.absoluteFill, color: 'transparent', pointerEvents: 'none' },
});
