import { useEffect, type ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { backButton } from '@/device/back-button';
import { useTranslation } from '@/localisation/i18n';
import { reachable } from '@/ui/reachable';
import { useTheme } from '@/ui/theme/theme';
import { useDrawerMotion } from './use-drawer-motion';

type Props = {
  open: boolean;
  width: number;
  onOpen: () => void;
  onClose: () => void;
  /** What the drawer holds. */
  content: ReactNode;
  children: ReactNode;
};

/** A drawer at the left edge: the screen slides to the side with it. */
export function SideDrawer({ open, width, onOpen, onClose, content, children }: Props) {
  const { t } = useTranslation();
  const { background } = useTheme().theme;
  const focused = useScreenFocus();
  const { position, gesture } = useDrawerMotion({
    open,
    width,
    onChange: opens => (opens ? onOpen() : onClose()),
  });

  useEffect(() => {
    if (!open || !focused) return undefined;
    return backButton.subscribe(() => {
      onClose();
      return true;
    });
  }, [open, focused, onClose]);

  const screenStyle = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() }] }));
  const drawerStyle = useAnimatedStyle(() => ({
    transform: [{ translateX: position.get() - width }],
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
          style={[styles.drawer, { width, backgroundColor: background }, drawerStyle]}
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
  drawer: { position: 'absolute', left: 0, top: 0, bottom: 0 },
});
