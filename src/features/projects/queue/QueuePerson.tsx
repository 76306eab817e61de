import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import type { QelPoolQueueEntry } from '../api';
import { colourAt } from './queue-colours';
import { userLabel } from './user-label';

type Props = {
  entry: QelPoolQueueEntry;
  /** Position in the queue, which determines the colour. */
  place: number;
  fontSize: number;
  style?: StyleProp<ViewStyle>;
};

/** User of a recharge, with the colour of its block. */
export function QueuePerson({ entry, place, fontSize, style }: Props) {
  return (
    <View style={[styles.person, style]}>
      <View style={[styles.dot, { backgroundColor: colourAt(place) }]} />
      <ThemeAppText
        fontSize={fontSize}
        lineHeight={Math.round(fontSize * 1.4)}
        tone="secondary"
        numberOfLines={1}
        style={styles.name}
      >
        {userLabel(entry)}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  name: { flexShrink: 1 },
});
