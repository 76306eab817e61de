import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, {
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import Svg, { Path } from 'react-native-svg';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';

const HANDLE_SIZE = 44;
/** Share of the track after which the drag counts as complete. */
const SUCCESS_RATIO = 0.95;
/** Position of the handle at which the tip fades out. */
const TIP_FADE_LIMIT = 20;

const COLOR_PRIMARY = COLORS.primary;
const COLOR_SLIDING = COLORS.secondary;
const COLOR_SUCCESS = COLORS.green;

const SPRING = { damping: 26, stiffness: 240, overshootClamping: true };

type Props = {
  /** Locks the handle at the end of the track. When it turns false, the handle moves back. */
  isSuccess: boolean;
  /** Without an answer, the handle can't be dragged and `onBlocked` is called. */
  hasAnswer: boolean;
  onBlocked: () => void;
  onSuccess: () => void;
};

/** Handle that the user drags to the end of its track. */
export function SlideCheck({ isSuccess, hasAnswer, onBlocked, onSuccess }: Props) {
  const { t } = useTranslation('login');
  const { text } = useTheme();
  const threshold = useSharedValue(0);
  const translateX = useSharedValue(0);
  const isPressed = useSharedValue(false);

  useEffect(() => {
    if (!isSuccess) translateX.set(withSpring(0, SPRING));
  }, [isSuccess, translateX]);

  const slide = Gesture.Pan()
    .enabled(!isSuccess)
    .minDistance(0)
    .onBegin(() => {
      if (hasAnswer) isPressed.set(true);
      else scheduleOnRN(onBlocked);
    })
    .onUpdate(({ translationX }) => {
      if (isPressed.get()) translateX.set(Math.min(Math.max(translationX, 0), threshold.get()));
    })
    .onFinalize(() => {
      if (!isPressed.get()) return;
      isPressed.set(false);
      const end = threshold.get();
      const isComplete = end > 0 && translateX.get() >= SUCCESS_RATIO * end;
      translateX.set(withSpring(isComplete ? end : 0, SPRING));
      if (isComplete) scheduleOnRN(onSuccess);
    });

  /** Alternative to dragging, for screen readers. */
  const finish = () => {
    if (isSuccess) return;
    if (!hasAnswer) return onBlocked();
    translateX.set(withSpring(threshold.get(), SPRING));
    onSuccess();
  };

  const filled = useAnimatedStyle(() => ({
    width: translateX.get() + HANDLE_SIZE,
    opacity: isSuccess || translateX.get() > 0 ? 1 : 0,
  }));
  const handle = useAnimatedStyle(() => ({
    transform: [{ translateX: translateX.get() }],
  }));
  const raised = useAnimatedStyle(() => ({
    opacity: withTiming(isPressed.get() ? 1 : 0, { duration: 150 }),
  }));
  const tip = useAnimatedStyle(() => ({
    opacity: withTiming(translateX.get() > TIP_FADE_LIMIT ? 0 : 1, { duration: 150 }),
  }));

  return (
    <View
      style={styles.track}
      onLayout={({ nativeEvent }) => threshold.set(nativeEvent.layout.width - HANDLE_SIZE)}
    >
      <Animated.View
        style={[
          styles.filled,
          { backgroundColor: isSuccess ? COLOR_SUCCESS : COLOR_SLIDING },
          filled,
        ]}
      />
      <Animated.View style={[styles.words, !isSuccess && tip]} pointerEvents="none">
        <AppText style={[styles.tip, isSuccess && styles.success]}>
          {t(isSuccess ? 'captcha.verifySuccess' : 'captcha.sliderTip')}
        </AppText>
      </Animated.View>
      <GestureDetector gesture={slide}>
        <Animated.View
          accessible
          accessibilityRole="adjustable"
          accessibilityLabel={t('captcha.sliderTip')}
          accessibilityActions={[{ name: 'increment' }]}
          onAccessibilityAction={finish}
          style={[
            styles.handle,
            { backgroundColor: isSuccess ? text.textColorPrimary : COLOR_PRIMARY },
            handle,
          ]}
        >
          <Animated.View style={[styles.shadow, raised]} pointerEvents="none" />
          <Svg width={20} height={20} viewBox="0 0 20 20">
            <Path
              d={
                isSuccess
                  ? 'M4.5 10.5 8.5 14.5 15.5 6.5'
                  : 'M4.5 5 9.5 10 4.5 15M10.5 5 15.5 10 10.5 15'
              }
              fill="none"
              stroke={isSuccess ? COLOR_SUCCESS : '#FFFFFF'}
              strokeWidth={2}
              strokeLinecap="round"
              strokeLinejoin="round"
            />
          </Svg>
        </Animated.View>
      </GestureDetector>
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: HANDLE_SIZE, borderRadius: HANDLE_SIZE / 2, backgroundColor: '#F1EFF8' },
  filled: { position: 'absolute', left: 0, height: HANDLE_SIZE, borderRadius: HANDLE_SIZE / 2 },
  words: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  tip: { fontSize: 14, lineHeight: 20, color: COLORS.textTertiary },
  success: { color: '#FFFFFF', fontWeight: '600' },
  handle: {
    width: HANDLE_SIZE,
    height: HANDLE_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: HANDLE_SIZE / 2,
    boxShadow: '0 2px 4px rgba(20, 24, 38, 0.1)',
  },
  shadow: {
    ...StyleSheet.absoluteFill,
    borderRadius: HANDLE_SIZE / 2,
    boxShadow: '0 2px 12px rgba(20, 24, 38, 0.3)',
  },
});
