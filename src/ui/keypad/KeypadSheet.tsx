import type { PropsWithChildren } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useTranslation } from '@/localisation/i18n';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { Backdrop } from '@/ui/overlays/Backdrop';
import { Blocker } from '@/ui/overlays/Blocker';
import { useSheetMotion, type SheetMotion } from '@/ui/overlays/use-sheet-motion';
import { useTheme } from '@/ui/theme/theme';

export const DOWN_ARROW_ICON =
  '<svg width="12.6667" height="7.4771" viewBox="0 0 12.6667 7.4771"><path fill="#6A6A6A" d="M.2441.2441a.8333.8333 0 0 1 1.1785 0l4.9107 4.9108L11.2441.2441a.8333.8333 0 0 1 1.1785 1.1785l-5.5 5.5a.8333.8333 0 0 1-1.1785 0l-5.5-5.5a.8333.8333 0 0 1 0-1.1785z"/></svg>';

const motion = (duration: number): SheetMotion => ({
  enter: ({ position, backdrop }) => {
    position.set(withSpring(1, { damping: 50, stiffness: 300, mass: 0.8 }));
    backdrop.set(withTiming(1, { duration: 300 }));
  },
  leave: ({ position, backdrop }, finished) => {
    position.set(withTiming(0, { duration, easing: Easing.out(Easing.cubic) }, finished));
    backdrop.set(withTiming(0, { duration: 250 }));
  },
});

const MIN_PADDING = 36;

type Props = PropsWithChildren<{
  visible: boolean;
  /** Called by the arrow and by a tap on the backdrop. */
  onCollapse: () => void;
  /** Duration of the closing animation, in milliseconds. */
  duration?: number;
  /** Dims and blocks the rest of the screen. */
  overlay?: boolean;
  /** Space below the keys. By default, they stay clear of Android's navigation buttons. */
  paddingBottom?: number;
}>;

/** Slides a keypad in at the bottom of its parent. */
export function KeypadSheet(props: Props) {
  const { bottom } = useSafeAreaInsets();
  const { visible, onCollapse, duration = 500 } = props;
  const { paddingBottom = Math.max(MIN_PADDING, bottom + 8) } = props;
  const { t } = useTranslation();
  const { bg } = useTheme();
  const { height } = useWindowDimensions();
  const { shown, position, backdrop } = useSheetMotion({ visible, motion: motion(duration) });
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - position.get()) * height }],
  }));
  if (!shown) return null;

  return (
    <View style={styles.layer} pointerEvents="box-none">
      {props.overlay && (
        <Backdrop color="rgba(0, 0, 0, 0.2)" opacity={backdrop} onPress={onCollapse} />
      )}
      <Animated.View
        style={[styles.panel, { paddingBottom, backgroundColor: bg.bgColorPrimary }, slide]}
      >
        <SvgIcon
          xml={DOWN_ARROW_ICON}
          size={18}
          label={t('actions.close')}
          containerStyle={styles.header}
          onPress={onCollapse}
        />
        {props.children}
        {/* blocks a second tap on the confirm key during the closing animation */}
        {!visible && <Blocker />}
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, zIndex: 100 },
  panel: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    boxShadow: '0 -4px 16px rgba(0, 0, 0, 0.3)',
  },
  header: { height: 30 },
});
