/*
 * Draws a button for each key of states and, below them, a frame with the chosen example. Pressing
 * a button stores its name, and the render that follows calls only the function under that name,
 * so the other examples are not built at all.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { COLORS } from '@/ui/theme/tokens';

/** Shows one example at a time in the size of a screen, since several lists would scroll together. */
export function States({ states }: { states: Readonly<Record<string, () => ReactNode>> }) {
  const names = Object.keys(states);
  // Opens with the first key. If states has no entries, the lookup in the frame finds no function
  // and the optional call renders nothing.
  const [chosen, choose] = useState(names[0] ?? '');
  // The frame is keyed by the name, so a switch unmounts the old example and the next one starts
  // with fresh state, even when both use the same component.
  return (
    <>
      <View style={styles.names}>
        {names.map(name => (
          <Button
            key={name}
            size="small"
            type={name === chosen ? 'primary' : 'default'}
            onPress={() => choose(name)}
          >
            {name}
          </Button>
        ))}
      </View>
      <View key={chosen} role="region" aria-label={chosen} style={styles.frame}>
        {states[chosen]?.()}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  names: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  frame: { height: 620, marginHorizontal: -16, borderTopWidth: 1, borderColor: COLORS.raised },
});
