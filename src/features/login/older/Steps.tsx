import { StyleSheet, View } from 'react-native';
import type { ReactNode } from 'react';
import Animated from 'react-native-reanimated';
import { reachable } from '@/ui/reachable';

const SLIDE = { transitionProperty: 'transform', transitionDuration: 300 } as const;

type Props = {
  /** Index of the visible step. */
  step: number;
  children: readonly ReactNode[];
};

/** Slides between the steps of a form. Only the visible one is reachable. */
export function Steps({ step, children }: Props) {
  return (
    <View style={styles.frame}>
      {children.map((page, index) => (
        // moved one by one, as Android ignores some touches on fields outside of their parent
        <Animated.View
          key={index}
          style={[styles.page, SLIDE, { transform: [{ translateX: `${-100 * step}%` }] }]}
          pointerEvents={index === step ? 'auto' : 'none'}
          {...reachable(index === step)}
        >
          {page}
        </Animated.View>
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flexDirection: 'row', alignItems: 'flex-start', overflow: 'hidden' },
  // keeps the frame from clipping the touch area of a link in the last line
  page: { width: '100%', flexShrink: 0, paddingBottom: 4 },
});
