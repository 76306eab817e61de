import { Pressable, StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { TouchMargin } from '@/device/TouchMargin';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Overlay } from '@/ui/overlays/Overlay';
import { usePresence } from '@/ui/overlays/use-presence';
import { Carousel } from './Carousel';
import { useImagePreviewStore } from './store';

const FADE = { duration: 220 };

/** The app's one full-screen viewer of pictures. Open it with `showImagePreview`. */
export function ImagePreview() {
  const { visible, hidePreview, closeable } = useImagePreviewStore();
  const opacity = useSharedValue(0);
  const shown = usePresence({
    visible,
    enter: () => opacity.set(withTiming(1, FADE)),
    leave: finished => opacity.set(withTiming(0, FADE, finished)),
  });
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const close = () => {
    if (visible) hidePreview();
  };

  if (!shown) return null;
  return (
    <Overlay layer="preview" onBack={closeable ? close : ignore}>
      <Animated.View role="dialog" style={[StyleSheet.absoluteFill, styles.backdrop, fade]}>
        <Content onClose={closeable ? close : undefined} />
      </Animated.View>
    </Overlay>
  );
}

const ignore = () => {};

function Content({ onClose }: { onClose?: () => void }) {
  const { t } = useTranslation();
  const { images, index, showIndex, turn, setIndex } = useImagePreviewStore();
  const top = useSafeAreaInsets().top + 20;
  return (
    <>
      <Carousel
        key={turn}
        images={images}
        index={index}
        onChange={setIndex}
        onPressOutside={onClose}
      />
      {showIndex && images.length > 1 && (
        <View style={[styles.place, { top }]} pointerEvents="none">
          <AppText style={styles.counter}>{`${index + 1} / ${images.length}`}</AppText>
        </View>
      )}
      {onClose && (
        <Pressable
          accessibilityRole="button"
          accessibilityLabel={t('actions.close')}
          hitSlop={MARGIN}
          onPress={onClose}
          style={({ pressed }) => [styles.close, { top }, pressed && styles.pressed]}
        >
          <TouchMargin by={MARGIN} />
          <AppText style={styles.cross}>✕</AppText>
        </Pressable>
      )}
    </>
  );
}

const MARGIN = 10;
const SHADE = 'rgba(0, 0, 0, 0.5)';

const styles = StyleSheet.create({
  backdrop: { backgroundColor: '#000000' },
  place: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
  counter: {
    paddingHorizontal: 14,
    borderRadius: 16,
    backgroundColor: SHADE,
    color: '#FFFFFF',
    fontSize: 16,
    fontWeight: 'bold',
    lineHeight: 32,
    fontVariant: ['tabular-nums'],
    overflow: 'hidden',
  },
  close: {
    position: 'absolute',
    right: 16,
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: SHADE,
  },
  pressed: { opacity: 0.6 },
  cross: { color: '#FFFFFF', fontSize: 18, fontWeight: 'bold', lineHeight: 24 },
});
