import { StyleSheet, View } from 'react-native';
import { AppText } from '@/ui/AppText';
import { UNCAPTURED } from '@/ui/uncaptured';

export type Facts = readonly (readonly [label: string, value?: string | null])[];

/** Recognised data of a card, one per line, for the confirmation alert. */
export function CardFacts({ facts }: { facts: Facts }) {
  return (
    <View {...UNCAPTURED}>
      {facts.map(([label, value]) => (
        <AppText key={label} style={styles.fact}>{`${label}：${value ?? ''}`}</AppText>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({ fact: { fontSize: 16, lineHeight: 24, color: '#666666' } });
