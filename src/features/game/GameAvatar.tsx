import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { MinioImage } from '@/media/images/MinioImage';
import { GamePlaceholder } from './GamePlaceholder';

type Props = {
  /** Path of the icon in the file service. */
  uri?: string | null;
  size?: number;
  /** Half of `size` by default, which makes a circle. */
  borderRadius?: number;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
};

/** Icon of a game, with a placeholder if it is missing or fails to load. */
export function GameAvatar(props: Props) {
  const { uri, size = 58, borderRadius = size / 2, containerStyle, imageStyle } = props;
  const placeholder = (
    <View
      style={[
        styles.placeholder,
        { width: size, height: size, borderRadius },
        imageStyle as StyleProp<ViewStyle>,
      ]}
    >
      <GamePlaceholder size={size} />
    </View>
  );
  if (!uri) return placeholder;
  return (
    <MinioImage
      uri={uri}
      width={size}
      height={size}
      resizeMode="cover"
      waveLoadingSize={Math.max(12, Math.round(size / 3))}
      errorFallback={placeholder}
      backgroundColor="#FFFFFF"
      // only the container is rounded: a rounded image inside it would show a white edge
      containerStyle={[{ borderRadius }, containerStyle]}
      imageStyle={imageStyle}
    />
  );
}

const styles = StyleSheet.create({ placeholder: { overflow: 'hidden' } });
