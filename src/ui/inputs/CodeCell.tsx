/*
 * Draws one cell of a code input and animates its shape. The presence of `digit` drives
 * everything: it sets the target of a spring, whose progress rounds the corners, and decides
 * between the digit and the blinking caret. The caret appears only in an empty cell, even if
 * `caret` is set.
 */
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

export const CELL_BORDER_RADIUS = 8;

/** Animation of a custom caret. */
export const BLINK = {
  animationName: {
    '0%': { opacity: 1 },
    '50%': { opacity: 1 },
    '51%': { opacity: 0 },
    '100%': { opacity: 0 },
  },
  animationDuration: 1000,
  animationIterationCount: 'infinite',
} as const;

type Props = { digit?: string; size: number; caret: boolean };

/** Cell for one digit of a code: a square that becomes a circle when filled. */
export function CodeCell({ digit, size, caret }: Props) {
  const { bg, primary } = useTheme();
  // Progress from 0 (square) to 1 (circle). It starts at 0, so a cell mounted with a digit also
  // springs into its circle.
  const filled = useSharedValue(0);
  const isFilled = digit !== undefined;

  useEffect(() => {
    filled.set(withSpring(isFilled ? 1 : 0));
  }, [filled, isFilled]);

  // With a size of 40, the radius runs from 8 to 40 and is 24 at half progress. Anything from half
  // the size upwards already looks like a circle.
  const shape = useAnimatedStyle(() => ({
    borderRadius: interpolate(filled.get(), [0, 1], [CELL_BORDER_RADIUS, size]),
  }));

  return (
    <Animated.View
      style={[
        styles.cell,
        { width: size, height: size, backgroundColor: bg.bgColorTertiary },
        shape,
      ]}
    >
      {isFilled ? (
        <ThemeAppText fontSize={20} lineHeight={size}>
          {digit}
        </ThemeAppText>
      ) : (
        caret && <Animated.View style={[styles.caret, { backgroundColor: primary }, BLINK]} />
      )}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    boxShadow: '0 1px 2.22px rgba(0, 0, 0, 0.22)',
  },
  caret: { width: 2, height: 22, borderRadius: 1 },
});
