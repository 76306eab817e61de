import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { PickedPhoto, Region } from '@/device/types';
import { useTranslation } from '@/localisation/i18n';
import { Picture } from '@/media/images/Picture';
import { PicturePage } from '@/media/preview/PicturePage';
import { usePictureGestures, useSinglePicture } from '@/media/preview/use-picture-gestures';
import type { Size } from '@/media/preview/zoom';
import { Button } from '@/ui/buttons/Button';
import { CropFrame } from './CropFrame';
import { covering, regionOf } from './region';
import { useCropper } from './store';

/** Where the user chooses a part of a photo. Open it with `cropPhoto`. */
export function PhotoCropper() {
  const { task, open } = useCropper();
  return (
    <PicturePage visible={open} ground="#08080A" turn={task} onBack={() => task?.answer(undefined)}>
      {page => task && <Content key={task.photo.uri} {...task} view={page} />}
    </PicturePage>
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
            <Picture source={photo.uri} resizeMode="stretch" sharp style={picture} />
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
