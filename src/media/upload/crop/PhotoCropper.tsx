/*
 * Shows the photo of the current crop task behind a fixed frame, and lets the user move and zoom
 * it. Confirming reads the zoom from the gestures, converts it to pixels with `regionOf` and
 * passes the region to the task's `answer`. Cancelling and going back pass `undefined` instead.
 * `answer` also closes the dialog, so nothing here changes the store directly.
 */
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PickedPhoto, Region } from '@/device/types/files';
import { useTranslation } from '@/localisation/i18n';
import { Picture } from '@/media/images/Picture';
import { PicturePage } from '@/media/preview/PicturePage';
import { usePictureGestures, useSinglePicture } from '@/media/preview/use-picture-gestures';
import type { Size } from '@/media/preview/zoom';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { COLORS } from '@/ui/theme/tokens';
import { CropFrame } from './CropFrame';
import { covering, regionOf, zoomOn } from './region';
import { useCropper, type CropOptions } from './store';

/** App-wide dialog to crop a photo. Open it with `cropPhoto`. */
export function PhotoCropper() {
  const { task, open } = useCropper();
  // The key remounts the content for another photo, so that the zoom of the previous one isn't
  // carried over.
  return (
    <PicturePage
      visible={open}
      backgroundColor={COLORS.deep}
      content={task}
      onBack={() => task?.answer(undefined)}
    >
      {page => task && <Content key={task.photo.uri} {...task} view={page} />}
    </PicturePage>
  );
}

type ContentProps = CropOptions & {
  /**
   * `size` matters only for its aspect ratio, while `view` is the space available on the page.
   */
  photo: PickedPhoto;
  size: Size;
  view: Size;
  answer: (region: Region | undefined) => void;
};

const MARGIN = 24;

function Content({ photo, size, view, answer, start, ...look }: ContentProps) {
  const { t } = useTranslation();
  const { top, bottom } = useSafeAreaInsets();
  // The frame keeps a margin at both sides and takes up at most 60% of the height. In a view of
  // 390 by 844, a square gets min(342, 506.4) = 342, while 9:16 is limited by the height to a
  // width of about 285.
  const width = Math.min(view.width - 2 * MARGIN, (view.height * 0.6 * size.width) / size.height);
  const frame = { width, height: (width * size.height) / size.width };
  // Size of the picture at scale 1. A photo of 4000 by 3000 in a frame of 300 by 300 becomes 400
  // by 300, so it can be moved sideways without zooming.
  const picture = covering(photo, frame);
  const { gesture, style, read } = usePictureGestures({
    row: useSinglePicture(),
    picture,
    frame,
    view,
    start: start && zoomOn(photo, frame, start),
  });
  // The frame and the title lie above the picture but let touches through to the gesture detector.
  // `stretch` doesn't distort the photo, since `picture` already has its aspect ratio.
  return (
    <>
      <GestureDetector gesture={gesture}>
        <View style={[StyleSheet.absoluteFill, styles.centred]}>
          <Animated.View style={[picture, style]}>
            <Picture source={photo.uri} resizeMode="stretch" sharp style={picture} />
          </Animated.View>
        </View>
      </GestureDetector>
      <CropFrame size={frame} guides={look.guides} />
      {look.title && (
        <View style={[styles.title, { top: top + 12 }]} pointerEvents="none">
          <ThemeAppText bold accessibilityRole="header" fontSize={16} lineHeight={22}>
            {look.title}
          </ThemeAppText>
        </View>
      )}
      <View style={[styles.actions, { paddingBottom: bottom + 20 }]}>
        <Button
          type="default"
          size="large"
          containerStyle={styles.action}
          onPress={() => answer(undefined)}
        >
          {look.cancelText ?? t('actions.cancel')}
        </Button>
        <Button
          size="large"
          containerStyle={styles.action}
          onPress={() => answer(regionOf(photo, frame, read()))}
        >
          {look.confirmText ?? t('actions.confirm')}
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  title: { position: 'absolute', left: 0, right: 0, alignItems: 'center' },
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
