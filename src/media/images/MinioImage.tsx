import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { useTheme } from '@/ui/theme/theme';
import { LoadingPicture, MissingPicture } from './placeholders';
import { StoredImage, type PictureBoxProps } from './StoredImage';
import { useStoredImage } from './use-stored-image';

type Props = PictureBoxProps & {
  /** Path in the file service, or URL of the image. */
  uri?: string;
  /** Colour behind transparent parts of the image. */
  backgroundColor?: string;
  /** Loading indicator: animated dots or a static icon. */
  loadingType?: 'wave' | 'picture';
  waveLoadingColor?: string;
  waveLoadingSize?: number;
  /** Size of the icons for a loading or missing image. */
  imageSize?: number;
  /** Replaces the icon for a missing image. */
  errorFallback?: ReactNode;
};

/** Image from the file service in a box of fixed size, such as an icon, an avatar or an invoice. */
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
        backgroundColor={props.backgroundColor}
        style={[{ width, height }, props.imageStyle]}
        waiting={
          props.loadingType === 'picture' ? (
            <LoadingPicture size={imageSize} />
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
