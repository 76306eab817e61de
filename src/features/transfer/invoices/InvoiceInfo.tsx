import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  title: string;
  required?: boolean;
  inline?: boolean;
  fontSize?: number;
  children: ReactNode;
};

/** Field of an invoice below its title, or beside it with `inline`. */
export function InvoiceInfo({ title, required = true, inline, fontSize = 16, children }: Props) {
  return (
    <View style={inline ? styles.inline : styles.block}>
      <View style={styles.title}>
        <ThemeAppText fontSize={fontSize} bold>
          {title}
        </ThemeAppText>
        {required && (
          <ThemeAppText fontSize={fontSize} bold tone="error">
            *
          </ThemeAppText>
        )}
      </View>
      {typeof children === 'string' ? (
        <ThemeAppText fontSize={fontSize} style={styles.value}>
          {children}
        </ThemeAppText>
      ) : (
        children
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 16, marginBottom: 24 },
  inline: { flexDirection: 'row', justifyContent: 'space-between', gap: 16, marginBottom: 16 },
  title: { flexDirection: 'row', alignItems: 'baseline' },
  value: { flexShrink: 1, textAlign: 'right' },
});
