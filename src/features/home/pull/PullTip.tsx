/*
 * Renders the spinner and label that sit just above the pulled content. The label depends on
 * `stage`, an ordinary prop, so it changes with a render. Opacity, scale and rotation are read
 * from shared values inside animated styles, so they follow the finger without one.
 */
import { StyleSheet, View } from 'react-native';
import Animated, {
  Extrapolation,
  interpolate,
  useAnimatedStyle,
  type SharedValue,
} from 'react-native-reanimated';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { useTheme } from '@/ui/theme/theme';
import { LoadingSpinner } from './LoadingSpinner';
import { REFRESH_TRIGGER, type PullStage } from './stages';

/** Degrees of rotation per point pulled: one full turn until the refresh. */
const DEGREES_PER_POINT = 360 / REFRESH_TRIGGER;

type Props = {
  stage: PullStage;
  transY: SharedValue<number>;
  isRefreshing: SharedValue<boolean>;
  rotateVal: SharedValue<number>;
};

/** Hint above the content that shows what releasing the pull will do. */
export function PullTip({ stage, transY, isRefreshing, rotateVal }: Props) {
  const { t } = useTranslation('tabbar');
  const { textColor } = useTheme().theme;
  // Opacity is full at 60 points and scale at 100, so a pull of 30 points gives 0.5 and 0.86.
  // Clamping holds both at 1 for longer pulls.
  const tipStyle = useAnimatedStyle(() => ({
    opacity: interpolate(transY.get(), [0, REFRESH_TRIGGER * 0.6], [0, 1], Extrapolation.CLAMP),
    transform: [
      { scale: interpolate(transY.get(), [0, REFRESH_TRIGGER], [0.8, 1], Extrapolation.CLAMP) },
    ],
  }));
  const rotation = useAnimatedStyle(() => {
    // During a refresh the distance settles at the trigger, so the angle has to come from the
    // repeating animation instead. Before that, 50 points give 180 degrees.
    const angle = isRefreshing.get() ? rotateVal.get() : transY.get() * DEGREES_PER_POINT;
    return { transform: [{ rotate: `${angle}deg` }] };
  });
  // 'pullingRefresh' is also the stage at rest, so screen readers do not find the hint while
  // nothing is pulled.
  return (
    <View style={styles.holder} pointerEvents="none" aria-hidden={stage === 'pullingRefresh'}>
      <Animated.View style={[styles.tip, tipStyle]}>
        <Animated.View style={rotation}>
          <LoadingSpinner />
        </Animated.View>
        <AppText style={[styles.text, { color: textColor }]}>{t(`home.pullable.${stage}`)}</AppText>
      </Animated.View>
    </View>
  );
}

/**
 * The holder has no height and the tip is positioned absolutely, so the hint never pushes the
 * content down.
 */
const styles = StyleSheet.create({
  holder: { height: 0, alignItems: 'center', zIndex: 1 },
  tip: {
    position: 'absolute',
    bottom: 20,
    width: 200,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
  },
  text: { fontSize: 14, fontWeight: '500' },
});
