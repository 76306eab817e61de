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
      <Animated.View
        style={[styles.row, SLIDE, { transform: [{ translateX: `${-100 * step}%` }] }]}
      >
        {children.map((page, index) => (
          <View
            key={index}
            style={styles.page}
            pointerEvents={index === step ? 'auto' : 'none'}
            {...reachable(index === step)}
          >
            {page}
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { overflow: 'hidden' },
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  // keeps the frame from clipping the touch area of a link in the last line
  page: { width: '100%', flexShrink: 0, paddingBottom: 4 },
});
