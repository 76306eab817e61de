import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PickedPhoto, Region } from '@/device/types';
import { useTranslation } from '@/localisation/i18n';
import { Picture } from '@/media/images/Picture';
import { usePictureGestures, useSinglePicture } from '@/media/preview/use-picture-gestures';
import type { Size } from '@/media/preview/zoom';
import { Button } from '@/ui/buttons/Button';
import { Overlay } from '@/ui/overlays/Overlay';
import { usePresence } from '@/ui/overlays/use-presence';
import { CropFrame } from './CropFrame';
import { covering, regionOf } from './region';
import { useCropper } from './store';

const FADE = { duration: 220 };

/** Where the user chooses a part of a photo. Open it with `cropPhoto`. */
export function PhotoCropper() {
  const { task, open } = useCropper();
  const opacity = useSharedValue(0);
  const shown = usePresence({
    visible: open,
    enter: () => opacity.set(withTiming(1, FADE)),
    leave: finished => opacity.set(withTiming(0, FADE, finished)),
  });
  const fade = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const [view, setView] = useState<Size>();

  if (!shown || !task) return null;
  return (
    <Overlay layer="preview" onBack={() => task.answer(undefined)}>
      <Animated.View
        role="dialog"
        style={[StyleSheet.absoluteFill, styles.ground, fade]}
        onLayout={({ nativeEvent: { layout } }) =>
          setView({ width: layout.width, height: layout.height })
        }
      >
        {view && <Content key={task.photo.uri} {...task} view={view} />}
      </Animated.View>
    </Overlay>
  );
}

type ContentProps = {
  photo: PickedPhoto;
  size: Size;
  view: Size;
  answer: (region: Region | undefined) => void;
};

const MARGIN = 24;

function Content({ photo, size, view, answer }: ContentProps) {
  const { t } = useTranslation();
  const { bottom } = useSafeAreaInsets();
  const width = Math.min(view.width - 2 * MARGIN, (view.height * 0.6 * size.width) / size.height);
  const frame = { width, height: (width * size.height) / size.width };
  const picture = covering(photo, frame);
  const { gesture, style, read } = usePictureGestures({
    row: useSinglePicture(),
    picture,
    frame,
    view,
  });
  return (
    <>
      <GestureDetector gesture={gesture}>
        <View style={[StyleSheet.absoluteFill, styles.centred]}>
          <Animated.View style={[picture, style]}>
            <Picture source={photo.uri} resizeMode="stretch" style={picture} />
          </Animated.View>
        </View>
      </GestureDetector>
      <CropFrame size={frame} />
      <View style={[styles.actions, { paddingBottom: bottom + 20 }]}>
        <Button
          type="default"
          size="large"
          containerStyle={styles.action}
          onPress={() => answer(undefined)}
        >
          {t('actions.cancel')}
        </Button>
        <Button
          size="large"
          containerStyle={styles.action}
          onPress={() => answer(regionOf(photo, frame, read()))}
        >
          {t('actions.confirm')}
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  ground: { backgroundColor: '#08080A' },
  centred: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  actions: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    gap: 12,
    padding: 20,
  },
  action: { flex: 1 },
});
