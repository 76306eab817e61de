import { memo, useState } from 'react';
import {
  StyleSheet,
  View,
  type DimensionValue,
  type ImageStyle,
  type StyleProp,
} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useRowKey } from '@/core/hooks/row-state';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { useTheme } from '@/ui/theme/theme';
import { Picture, type ResizeMode } from './Picture';
import { useStoredImage } from './use-stored-image';

type Props = {
  /** URL of the image, or with `isMinio` its path in the file service. */
  uri?: string;
  /** Loads the image from the file service. */
  isMinio?: boolean;
  width?: DimensionValue;
  style?: StyleProp<ImageStyle>;
  /** Height until the image has loaded. */
  placeholderHeight?: number;
  maxHeight?: number;
  resizeMode?: ResizeMode;
  /** Called with the size in pixels once the image has loaded. */
  onSize?: (size: { width: number; height: number }) => void;
};

const FADE = { duration: 200, easing: Easing.out(Easing.quad) };

/** Image that fills the available width, with a height that keeps its aspect ratio. */
export const AutoHeightImage = memo(function AutoHeightImage(props: Props) {
  const { uri = '', isMinio, width = '100%', placeholderHeight = 100, maxHeight } = props;
  const { primary } = useTheme();
  const { lastAddress, onBroken } = useStoredImage(isMinio ? uri : undefined);
  const [measuredWidth, setMeasuredWidth] = useState(0);
  const row = useRowKey();
  /** Aspect ratio of the image, stored with its list row, since recycled rows keep their state. */
  const [size, setSize] = useState({ row, ratio: 0 });
  const fade = useSharedValue(0);
  const fading = useAnimatedStyle(() => ({ opacity: fade.get() }));

  const ratio = size.row === row ? size.ratio : 0;
  const fullHeight = ratio && measuredWidth ? measuredWidth / ratio : placeholderHeight;
  const height = ratio && maxHeight ? Math.min(fullHeight, maxHeight) : fullHeight;
  const source = isMinio ? lastAddress : uri;

  return (
    <View
      style={{ width }}
      onLayout={({ nativeEvent }) => setMeasuredWidth(nativeEvent.layout.width)}
    >
      {isMinio && !source ? (
        <View style={[styles.waiting, { height }]}>
          <WaveLoading size={25} color={primary} />
        </View>
      ) : (
        <Animated.View style={fading}>
          <Picture
            source={source}
            resizeMode={props.resizeMode}
            onBroken={onBroken}
            style={[{ width: '100%', height }, props.style]}
            onSize={({ width, height }) => {
              if (!width || !height) return;
              setSize({ row, ratio: width / height });
              props.onSize?.({ width, height });
              fade.set(withTiming(1, FADE));
            }}
          />
        </Animated.View>
      )}
    </View>
  );
});

const styles = StyleSheet.create({
  waiting: { width: '100%', alignItems: 'center', justifyContent: 'center' },
});
