import Animated from 'react-native-reanimated';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

/** Horizontal offsets at equal steps of the animation. */
const OFFSETS = [0, -5, 5, -5, 5, -3, 3, -2, 2, -1, 0];

const SHAKE = {
  animationName: Object.fromEntries(
    OFFSETS.map((offset, step) => [`${step * 10}%`, { transform: [{ translateX: offset }] }]),
  ),
  animationDuration: 500,
  animationTimingFunction: 'linear',
} as const;

const CENTRED = { textAlign: 'center' } as const;

/** Error text that shakes when it appears or changes. */
export function ShakingText({ text, centred }: { text?: string; centred?: boolean }) {
  const { theme } = useTheme();
  if (!text) return null;
  return (
    <Animated.View key={text} style={SHAKE}>
      <ThemeAppText
        accessibilityRole="alert"
        fontSize={12}
        color={theme.highColor}
        style={centred && CENTRED}
      >
        {text}
      </ThemeAppText>
    </Animated.View>
  );
}
