import { View, type ImageStyle, type StyleProp } from 'react-native';
import { WaveLoading } from '@/media/animations/WaveLoading';
import { useTheme } from '@/ui/theme/theme';
import { Picture } from './Picture';
import type { PictureBoxProps } from './StoredImage';
import { useStoredImage } from './use-stored-image';

/** As high as wide unless said otherwise. */
type Props = Pick<PictureBoxProps, 'width' | 'height' | 'containerStyle' | 'resizeMode'> & {
  /** Stored path or address of the picture. */
  path?: string;
  style?: StyleProp<ImageStyle>;
  borderRadius?: number;
  loadingSize?: number;
};

/** An uploaded picture, small. The former one stays until the new one has come. */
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
