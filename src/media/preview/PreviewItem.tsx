import { useEffect, useEffectEvent, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { Picture } from '@/media/images/Picture';
import { MissingPicture } from '@/media/images/placeholders';
import { useStoredImage } from '@/media/images/use-stored-image';
import type { PreviewPicture } from './store';
import {
  pageSizeOf,
  TAP_DISTANCE,
  usePictureGestures,
  type PictureRow,
} from './use-picture-gestures';
import { fitted, type Size } from './zoom';

type Props = PictureRow & {
  item: PreviewPicture;
  /** Whether this is the current image. */
  active: boolean;
  frame: Size;
  onPressOutside?: () => void;
};

/** Images with more pixels are decoded at screen resolution, since full resolution would use too much memory. */
const SHARP_PIXELS = 16_000_000;

/** Page of a single image in the preview, with its gestures. */
export function PreviewItem(props: Props) {
  const { item, active, frame, onPressOutside, position, current, place, count, onChange } = props;
  const stored = typeof item === 'string' ? item : undefined;
  const { address, loading, onBroken } = useStoredImage(stored);
  const [ratio, setRatio] = useState<number>();
  const [pixels, setPixels] = useState(0);
  const size = fitted(ratio ?? 1, frame);
  const pageSize = pageSizeOf(frame);
  const { gesture, style, reset } = usePictureGestures({
    row: { position, current, place, count, onChange },
    picture: size,
    frame,
    view: pageSize,
  });
  const resetZoom = useEffectEvent(reset);
  useEffect(() => {
    if (!active) resetZoom();
  }, [active]);
  const outside = Gesture.Tap()
    .maxDistance(TAP_DISTANCE)
    .onEnd((_, completed) => {
      if (completed && onPressOutside) scheduleOnRN(onPressOutside);
    });

  return (
    <GestureDetector gesture={gesture}>
      <View
        style={[
          styles.page,
          styles.centred,
          pageSize,
          { left: place * pageSize.width - (pageSize.width - frame.width) / 2 },
        ]}
        aria-hidden={!active}
      >
        <GestureDetector gesture={outside}>
          <View style={StyleSheet.absoluteFill} />
        </GestureDetector>
        {loading ? (
          <ActivityIndicator size="large" color="#FFFFFF" />
        ) : (
          <Animated.View style={[size, style]}>
            <Picture
              source={address || item}
              resizeMode="stretch"
              onBroken={onBroken}
              sharp={pixels > 0 && pixels <= SHARP_PIXELS}
              // hidden until its aspect ratio is known, as it would look distorted
              style={[size, !ratio && styles.hidden]}
              fallback={
                <View style={[size, styles.centred]}>
                  <MissingPicture height={60} />
                </View>
              }
              onSize={({ width, height }) => {
                if (!width || !height) return;
                setRatio(width / height);
                setPixels(width * height);
              }}
            />
          </Animated.View>
        )}
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  page: { position: 'absolute', top: 0 },
  hidden: { opacity: 0 },
  centred: { alignItems: 'center', justifyContent: 'center' },
});
