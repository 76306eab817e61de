import { useEffect } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useToast } from '@/core/overlays/use-toast';
import { captureAct } from '@/core/services/analytics';
import { useUserInfo } from '@/core/stores/session';
import { clipboard } from '@/device/clipboard';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { CardBackground, CodeMark, InvitationLight, StarMark } from './pictures';

const HEIGHT = 228;
/** Below this window width, the card uses smaller texts. */
const NARROW_WIDTH = 375;

/** Opening animation: the card scales in, its layers tilt apart, the light below fades in. */
const useMotion = () => {
  const scale = useSharedValue(0.5);
  const opacity = useSharedValue(0);
  const tilt = useSharedValue(0);
  const light = useSharedValue(0);
  const glow = useSharedValue(0.4);

  useEffect(() => {
    scale.set(withTiming(1, { duration: 600, easing: Easing.out(Easing.back(1.5)) }));
    opacity.set(withTiming(1, { duration: 400, easing: Easing.inOut(Easing.quad) }));
    tilt.set(withDelay(600, withTiming(1, { duration: 800, easing: Easing.out(Easing.quad) })));
    light.set(withDelay(1400, withTiming(1, { duration: 800, easing: Easing.out(Easing.ease) })));
    const pulse = withTiming(1, { duration: 1500, easing: Easing.inOut(Easing.ease) });
    glow.set(withRepeat(pulse, -1, true));
  }, [scale, opacity, tilt, light, glow]);

  return {
    container: useAnimatedStyle(() => ({
      opacity: opacity.get(),
      transform: [{ scale: scale.get() }],
    })),
    back: useAnimatedStyle(() => ({
      transform: [{ translateY: -16 * tilt.get() }, { rotate: `${-4 * tilt.get()}deg` }],
    })),
    front: useAnimatedStyle(() => ({ transform: [{ rotate: `${tilt.get()}deg` }] })),
    light: useAnimatedStyle(() => ({ opacity: light.get() })),
    glow: useAnimatedStyle(() => ({ opacity: glow.get() })),
  };
};

/** Card with the user's invite code. */
export function InvitationCard() {
  const { t } = useTranslation('user');
  const { bg } = useTheme();
  const { ToastSuccess } = useToast();
  const code = useUserInfo(({ user }) => user?.userCode ?? '');
  const motion = useMotion();
  const isNarrow = useWindowDimensions().width < NARROW_WIDTH;

  const copy = async () => {
    if (!code) return;
    captureAct('copy_invitation_code', '复制邀请码', { invitation_code: code });
    await clipboard.copy(code);
    ToastSuccess(t('inviteCode.copyTips'));
  };
  const glow = <Animated.View style={[styles.card, styles.glow, motion.glow]} />;

  return (
    <>
      <Animated.View style={[styles.container, motion.container]}>
        <Animated.View style={[StyleSheet.absoluteFill, motion.back]} aria-hidden>
          {glow}
          <View style={[styles.card, styles.back, { backgroundColor: bg.bgColorPrimary }]} />
        </Animated.View>
        <Animated.View style={[styles.front, motion.front]}>
          {glow}
          <View style={[styles.card, styles.face]}>
            <CardBackground />
            <View style={styles.star}>
              <StarMark size={isNarrow ? 56 : 84} />
            </View>
            <View style={{ marginRight: isNarrow ? 40 : 64 }}>
              {(['text1', 'text2'] as const).map(line => (
                <ThemeAppText
                  key={line}
                  bold
                  fontSize={isNarrow ? 16 : 20}
                  lineHeight={isNarrow ? 24 : 28}
                  tone="inverse"
                >
                  {t(`inviteCode.card.${line}`)}
                </ThemeAppText>
              ))}
            </View>
            <View>
              <View style={styles.label}>
                <CodeMark />
                <ThemeAppText lineHeight={20} tone="inverse">
                  {t('inviteCode.inviteCode')}
                </ThemeAppText>
              </View>
              <View style={styles.pill}>
                <ThemeAppText
                  selectable
                  bold
                  adjustsFontSizeToFit
                  numberOfLines={1}
                  fontSize={isNarrow ? 20 : 24}
                  lineHeight={32}
                  tone="inverse"
                  style={styles.code}
                >
                  {code}
                </ThemeAppText>
                <Button rounded containerStyle={styles.copy} onPress={copy}>
                  {t('common:actions.copy')}
                </Button>
              </View>
            </View>
          </View>
        </Animated.View>
      </Animated.View>
      <Animated.View style={[styles.light, motion.light]} pointerEvents="none">
        <InvitationLight />
      </Animated.View>
    </>
  );
}

const styles = StyleSheet.create({
  // above the light, which starts behind the card
  container: { height: HEIGHT, zIndex: 1 },
  card: { ...StyleSheet.absoluteFill, borderRadius: 20 },
  glow: { backgroundColor: COLORS.primary, boxShadow: '0 0 30px rgba(136, 91, 255, 0.9)' },
  back: { borderWidth: 1, borderColor: 'rgba(196, 164, 255, 0.35)' },
  front: { flex: 1 },
  face: { overflow: 'hidden', justifyContent: 'space-between', padding: 20 },
  star: { position: 'absolute', top: 12, right: 12 },
  label: { flexDirection: 'row', alignItems: 'center', gap: 6, marginBottom: 8 },
  pill: {
    height: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    paddingLeft: 20,
    paddingRight: 10,
    borderRadius: 26,
    backgroundColor: 'rgba(20, 24, 38, 0.45)',
  },
  code: { flex: 1, letterSpacing: 1 },
  copy: { minWidth: 72 },
  light: { height: 96, marginHorizontal: -16, transform: [{ rotate: '6deg' }] },
});
