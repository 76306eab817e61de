import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useBackButton } from '@/core/navigation/back-button';
import { useTranslation } from '@/localisation/i18n';
import { reachable } from '@/ui/reachable';
import { useTheme } from '@/ui/theme/theme';
import { useDrawerMotion, type DrawerGesture, type DrawerSide } from './use-drawer-motion';

type Props = {
  open: boolean;
  width: number;
  side?: DrawerSide;
  /** Set to the drawer's gesture, so that gestures inside the screen can wait for it. */
  gestureRef?: DrawerGesture;
  onOpen: () => void;
  onClose: () => void;
  /** Content of the drawer; `children` is the screen next to it. */
  content: ReactNode;
  children: ReactNode;
};

/**
 * Drawer that pushes the screen aside. Custom, because the usual drawer package takes its gestures from
 * the navigator and ignores touches in browsers.
 */
export function SideDrawer(props: Props) {
  const { open, width, side = 'left', onOpen, onClose, content, children } = props;
  const { t } = useTranslation();
  const { background } = useTheme().theme;
  const { position, gesture } = useDrawerMotion({
    open,
    width,
    side,
    gestureRef: props.gestureRef,
    onChange: opens => (opens ? onOpen() : onClose()),
  });

  useBackButton(open, onClose);

  const outwards = side === 'left' ? 1 : -1;
  const screenStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: outwards * position.get() }],
  }));
  const drawerStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: outwards * (position.get() - width) }],
  }));
  const shadeStyle = useAnimatedStyle(() => ({ opacity: position.get() / width }));

  return (
    <GestureDetector gesture={gesture}>
      <Animated.View style={styles.area}>
        <Animated.View style={[styles.screen, screenStyle]}>
          <Animated.View style={styles.screen} {...reachable(!open)}>
            {children}
          </Animated.View>
          <Animated.View
            style={[styles.shade, shadeStyle]}
            pointerEvents={open ? 'auto' : 'none'}
            {...reachable(open)}
          >
            <Pressable
              accessibilityRole="button"
              accessibilityLabel={t('actions.close')}
              style={StyleSheet.absoluteFill}
              onPress={onClose}
            />
          </Animated.View>
        </Animated.View>
        <Animated.View
          style={[styles.drawer, { [side]: 0, width, backgroundColor: background }, drawerStyle]}
          {...reachable(open)}
        >
          {content}
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  screen: { flex: 1 },
  shade: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(8, 8, 10, 0.6)' },
  drawer: { position: 'absolute', top: 0, bottom: 0 },
});
