import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type DimensionValue,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { useTheme } from '@/ui/theme/theme';
import { Picture, type ResizeMode } from './Picture';
import { ComingPicture, MissingPicture, PicturePlace } from './placeholders';
import { useStoredPicture } from './use-stored-picture';

type Props = {
  /** Stored path or address of the picture. */
  uri?: string;
  width?: DimensionValue;
  height?: DimensionValue;
  resizeMode?: ResizeMode;
  imageStyle?: StyleProp<ImageStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** What stands in the box until the picture comes: moving dots, or a still picture. */
  loadingType?: 'wave' | 'picture';
  waveLoadingColor?: string;
  waveLoadingSize?: number;
  /** Size of the pictures that stand for one on its way or a missing one. */
  imageSize?: number;
  /** Darkens the lower end of the picture. */
  showShadow?: boolean;
  /** Stands in place of a missing picture. */
  errorFallback?: ReactNode;
};

/** A stored picture in a box of its own: an icon, an avatar, an invoice. */
export function MinioImage(props: Props) {
  const { uri, width = 100, height = 100, imageSize = 30 } = props;
  const { primary } = useTheme();
  const { address, loading } = useStoredPicture(uri);
  const style = [{ width, height }, props.imageStyle];
  const missing = props.errorFallback ?? (
    <PicturePlace like={style}>
      <MissingPicture height={imageSize} />
    </PicturePlace>
  );
  return (
    <View style={[styles.box, { width, height }, props.containerStyle]}>
      {loading ? (
        <PicturePlace like={style}>
          {props.loadingType === 'picture' ? (
            <ComingPicture size={imageSize} />
          ) : (
            <WaveLoading
              color={props.waveLoadingColor ?? primary}
              size={props.waveLoadingSize ?? 20}
            />
          )}
        </PicturePlace>
      ) : address ? (
        <Picture
          source={address}
          resizeMode={props.resizeMode}
          style={style}
          shaded={props.showShadow}
          fallback={missing}
        />
      ) : (
        missing
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
