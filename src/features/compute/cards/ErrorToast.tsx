import { useEffect, useEffectEvent } from 'react';
import { AccessibilityInfo, StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import Svg, { Circle, Path } from 'react-native-svg';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

const LOOKS = {
  normal: {
    ground: '#302123',
    border: '#5B3037',
    text: '#FF6A67',
    disc: '#F0647D',
    mark: '#FFFFFF',
  },
  primary: {
    ground: '#F0647D',
    border: 'rgba(240, 100, 125, 0.35)',
    text: COLORS.text,
    disc: COLORS.text,
    mark: COLORS.red,
  },
} as const;

const FADE_IN_MS = 160;
const FADE_OUT_MS = 180;

type Props = {
  message: string;
  primary?: boolean;
  /** In ms. */
  duration?: number;
  /** Called after the toast has faded out. */
  onDismiss: () => void;
};

/** Shows an error for a moment. */
export function ErrorToast({ message, primary = false, duration = 2500, onDismiss }: Props) {
  const look = LOOKS[primary ? 'primary' : 'normal'];
  const opacity = useSharedValue(0);
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const dismiss = useEffectEvent(onDismiss);

  useEffect(() => {
    let shown = true;
    const gone = () => shown && dismiss();
    AccessibilityInfo.announceForAccessibility(message);
    opacity.set(withTiming(1, { duration: FADE_IN_MS }));
    const timer = setTimeout(
      () =>
        opacity.set(
          withTiming(0, { duration: FADE_OUT_MS }, finished => {
            if (finished) scheduleOnRN(gone);
          }),
        ),
      Math.max(0, duration) + FADE_IN_MS,
    );
    return () => {
      shown = false;
      clearTimeout(timer);
    };
  }, [message, duration, opacity]);

  return (
    <Animated.View
      accessible
      accessibilityRole="alert"
      accessibilityLabel={message}
      style={[styles.bubble, { backgroundColor: look.ground, borderColor: look.border }, fade]}
    >
      <Svg width={22} height={22} aria-hidden>
        <Circle cx={11} cy={11} r={10} fill={look.disc} />
        <Path d="M11 6V12" stroke={look.mark} strokeWidth={2} strokeLinecap="round" />
        <Circle cx={11} cy={15.5} r={1.2} fill={look.mark} />
      </Svg>
      <ThemeAppText fontSize={13} lineHeight={18} color={look.text} style={styles.words}>
        {message}
      </ThemeAppText>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    padding: 8,
    borderWidth: 1,
    borderRadius: 8,
  },
  words: { flexShrink: 1, fontWeight: '500' },
});
