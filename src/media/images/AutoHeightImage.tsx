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
  /** Address of the picture; with `isMinio` its stored path. */
  uri?: string;
  /** The picture comes from the file service. */
  isMinio?: boolean;
  width?: DimensionValue;
  style?: StyleProp<ImageStyle>;
  /** Height until the size of the picture is known. */
  placeholderHeight?: number;
  maxHeight?: number;
  resizeMode?: ResizeMode;
  /** Told the size in pixels, once it is known. */
  onSize?: (size: { width: number; height: number }) => void;
};

const FADE = { duration: 200, easing: Easing.out(Easing.quad) };

/** A picture over the whole width, as high as its own proportions make it. */
export const AutoHeightImage = memo(function AutoHeightImage(props: Props) {
  const { uri = '', isMinio, width = '100%', placeholderHeight = 100, maxHeight } = props;
  const { primary } = useTheme();
  const { lastAddress, onBroken } = useStoredImage(isMinio ? uri : undefined);
  const [measuredWidth, setMeasuredWidth] = useState(0);
  const row = useRowKey();
  /** Width by height; in a list, the next record's picture has its own. */
  const [size, setSize] = useState({ row, ratio: 0 });
  const fade = useSharedValue(0);
  const fading = useAnimatedStyle(() => ({ opacity: fade.get() }));

  const ratio = size.row === row ? size.ratio : 0;
  const own = ratio && measuredWidth ? measuredWidth / ratio : placeholderHeight;
  const height = ratio && maxHeight ? Math.min(own, maxHeight) : own;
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
