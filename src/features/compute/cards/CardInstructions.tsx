import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useId } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedProps,
  useReducedMotion,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, G, Mask, Path, Rect, Text as SvgText } from 'react-native-svg';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';

/** Slightly longer than the path, which passes over the code four times. */
const SCRATCH_LENGTH = 480;
const SCRATCH_PATH = 'M-3 1H65L-3 5H65L-3 9H65L-3 13H65';

const WAIT_MS = 1600;
const SCRATCH_MS = 1800;
const SHOW_MS = 1800;

const AnimatedPath = Animated.createAnimatedComponent(Path);

/** Endless animation of a card whose code is scratched free. */
export function CardInstructions() {
  const { t } = useTranslation('compute');
  const focused = useScreenFocus();
  const reducesMotion = useReducedMotion();
  const progress = useSharedValue(0);
  const mask = `scratch${useId().replaceAll(':', '')}`;

  const replay = () => {
    cancelAnimation(progress);
    progress.set(0);
    if (reducesMotion) return;
    progress.set(
      withRepeat(
        withSequence(
          withDelay(WAIT_MS, withTiming(1, { duration: SCRATCH_MS, easing: Easing.linear })),
          withDelay(SHOW_MS, withTiming(0, { duration: 0 })),
        ),
        -1,
      ),
    );
  };
  const start = useEffectEvent(replay);
  useEffect(() => {
    if (!focused) return undefined;
    start();
    return () => cancelAnimation(progress);
  }, [focused, progress]);

  const drawn = useAnimatedProps(() => ({
    strokeDashoffset: SCRATCH_LENGTH * (1 - progress.get()),
  }));

  return (
    <LinearGradient
      colors={['#402B8C', '#825CFF']}
      start={{ x: 0.725, y: 0.01 }}
      end={{ x: 0.275, y: 0.99 }}
      style={styles.card}
    >
      <ThemeAppText fontSize={8} color={COLORS.textSecondary} style={styles.title}>
        {t('card.physicalCard')}
      </ThemeAppText>
      <ThemeAppText bold fontSize={8} style={styles.label}>
        {t('card.code')}
      </ThemeAppText>
      <View style={styles.frame} />
      <Touchable
        accessibilityLabel={t('card.scratchReplay')}
        touchMargin={12}
        onPress={replay}
        style={styles.coating}
      >
        <ThemeAppText
          aria-hidden
          fontSize={7}
          lineHeight={14}
          color={COLORS.page}
          style={styles.code}
        >
          XXXX XXXX
        </ThemeAppText>
        <Svg
          width={62}
          height={14}
          style={StyleSheet.absoluteFill}
          pointerEvents="none"
          aria-hidden
        >
          <Defs>
            <Mask id={mask} maskUnits="userSpaceOnUse" x={0} y={0} width={62} height={14}>
              <Rect width={62} height={14} fill="#FFFFFF" />
              <AnimatedPath
                d={SCRATCH_PATH}
                stroke="#000000"
                strokeWidth={4.5}
                strokeLinecap="round"
                fill="none"
                strokeDasharray={[SCRATCH_LENGTH, SCRATCH_LENGTH]}
                animatedProps={drawn}
              />
            </Mask>
          </Defs>
          <G mask={`url(#${mask})`}>
            <Rect width={62} height={14} rx={3} fill="#D9D9D9" />
            <SvgText x={31} y={9.5} fontSize={7} fill={COLORS.page} textAnchor="middle">
              {t('card.scratchCoating')}
            </SvgText>
          </G>
        </Svg>
      </Touchable>
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  card: { width: 124, height: 84, borderRadius: 8, overflow: 'hidden' },
  title: { position: 'absolute', left: 8, top: 8 },
  label: { position: 'absolute', left: 8, top: 32, width: 26 },
  frame: {
    position: 'absolute',
    left: 36,
    top: 28,
    width: 70,
    height: 20,
    borderWidth: 1,
    borderColor: 'rgba(255, 255, 255, 0.25)',
    borderRadius: 4,
    backgroundColor: 'rgba(255, 255, 255, 0.14)',
  },
  coating: {
    position: 'absolute',
    left: 40,
    top: 31,
    width: 62,
    height: 14,
    borderRadius: 3,
    overflow: 'hidden',
    backgroundColor: '#F3EDFF',
  },
  code: { textAlign: 'center' },
});
