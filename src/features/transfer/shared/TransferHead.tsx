import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { orDash } from '@/core/formats/numbers';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  status: ReactNode;
  recipient: string;
  /** With its unit. */
  amount: string;
  times: readonly (readonly [label: string, time: string | undefined])[];
};

/** First part of a card with the details of a transfer. */
export function TransferHead({ status, recipient, amount, times }: Props) {
  return (
    <View style={styles.head}>
      {status}
      <ThemeAppText fontSize={16} style={styles.centred}>
        {recipient}
      </ThemeAppText>
      <ThemeAppText
        fontSize={30}
        bold
        lineHeight={38}
        numberOfLines={1}
        adjustsFontSizeToFit
        style={styles.centred}
      >
        {amount}
      </ThemeAppText>
      {times.map(([label, time]) => (
        <ThemeAppText key={label} fontSize={12} tone="secondary">
          {`${label}: ${orDash(time)}`}
        </ThemeAppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 8, paddingBottom: 16 },
  centred: { maxWidth: '100%', textAlign: 'center' },
});
