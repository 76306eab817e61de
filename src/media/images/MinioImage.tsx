import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { useTheme } from '@/ui/theme/theme';
import { ComingPicture, MissingPicture } from './placeholders';
import { StoredImage, type PictureBoxProps } from './StoredImage';
import { useStoredImage } from './use-stored-image';

type Props = PictureBoxProps & {
  /** Stored path or address of the picture. */
  uri?: string;
  /** Colour behind the transparent parts of the picture. */
  ground?: string;
  /** What stands in the box until the picture comes: moving dots, or a still picture. */
  loadingType?: 'wave' | 'picture';
  waveLoadingColor?: string;
  waveLoadingSize?: number;
  /** Size of the pictures that stand for one on its way or a missing one. */
  imageSize?: number;
  /** Stands in place of a missing picture. */
  errorFallback?: ReactNode;
};

/** A stored image in a box of its own: an icon, an avatar, an invoice. */
export function MinioImage(props: Props) {
  const { uri, width = 100, height = 100, imageSize = 30, waveLoadingSize = 20 } = props;
  const { primary } = useTheme();
  const { address, loading, onBroken } = useStoredImage(uri);
  return (
    <View style={[styles.box, { width, height }, props.containerStyle]}>
      <StoredImage
        address={address}
        loading={loading}
        onBroken={onBroken}
        resizeMode={props.resizeMode}
        showShadow={props.showShadow}
        ground={props.ground}
        style={[{ width, height }, props.imageStyle]}
        waiting={
          props.loadingType === 'picture' ? (
            <ComingPicture size={imageSize} />
          ) : (
            <WaveLoading color={props.waveLoadingColor ?? primary} size={waveLoadingSize} />
          )
        }
        missing={<MissingPicture height={imageSize} />}
        fallback={props.errorFallback}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
});
