import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { hardwareKeys } from '@/device/hardware-keys';
import { PreviewItem } from './PreviewItem';
import type { PreviewPicture } from './store';
import { pageSizeOf, PAGE_SPRING } from './use-picture-gestures';
import type { Size } from './zoom';

type Props = {
  frame: Size;
  images: readonly PreviewPicture[];
  index: number;
  onChange: (position: number) => void;
  onPressOutside?: () => void;
};

const ARROW_KEYS: Readonly<Record<string, number>> = { ArrowLeft: -1, ArrowRight: 1 };

/** Images side by side. Only the current one and its neighbours are mounted. */
export function PreviewRow({ images, index, onChange, onPressOutside, frame }: Props) {
  const step = pageSizeOf(frame).width;
  const row = useSharedValue(-index * step);
  const current = useSharedValue(index);
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: row.get() }] }));

  const view = useRef<View>(null);
  const press = useEffectEvent((key: string) => {
    const change = ARROW_KEYS[key];
    if (!change) return false;
    const next = index + change;
    if (images[next] === undefined) return true;
    current.set(next);
    row.set(withSpring(-next * step, PAGE_SPRING));
    onChange(next);
    return true;
  });
  useEffect(
    () => (view.current ? hardwareKeys.subscribe(view.current, key => press(key)) : undefined),
    [],
  );

  return (
    <View ref={view} style={StyleSheet.absoluteFill} pointerEvents="box-none">
      <Animated.View style={[StyleSheet.absoluteFill, slide]} pointerEvents="box-none">
        {images.map(
          (item, place) =>
            Math.abs(place - index) <= 1 && (
              <PreviewItem
                key={place}
                item={item}
                position={row}
                current={current}
                place={place}
                count={images.length}
                onChange={onChange}
                active={place === index}
                frame={frame}
                onPressOutside={onPressOutside}
              />
            ),
        )}
      </Animated.View>
    </View>
  );
}
