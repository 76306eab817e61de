import { View, type ImageStyle, type StyleProp } from 'react-native';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { useTheme } from '@/ui/theme/theme';
import { Picture } from './Picture';
import type { PictureBoxProps } from './StoredImage';
import { useStoredImage } from './use-stored-image';

/** Without a height, the thumbnail is square. */
type Props = Pick<PictureBoxProps, 'width' | 'height' | 'containerStyle' | 'resizeMode'> & {
  /** Path in the file service, or URL of the image. */
  path?: string;
  style?: StyleProp<ImageStyle>;
  borderRadius?: number;
  loadingSize?: number;
};

/** Thumbnail of an uploaded image. If the path changes, the old image stays until the new one has loaded. */
export function MinioThumbnail(props: Props) {
  const { path, width = 74, height = width, borderRadius = 10, loadingSize = 20 } = props;
  const { theme, primary } = useTheme();
  const { lastAddress, onBroken } = useStoredImage(path);
  return (
    <View
      style={[
        { width, height, borderRadius, backgroundColor: theme.backgroundColor2 },
        { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
        props.containerStyle,
      ]}
    >
      {lastAddress ? (
        <Picture
          source={lastAddress}
          resizeMode={props.resizeMode}
          onBroken={onBroken}
          style={[{ width: '100%', height: '100%' }, props.style]}
        />
      ) : (
        <WaveLoading size={loadingSize} color={primary} />
      )}
    </View>
  );
}
