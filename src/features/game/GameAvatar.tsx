import { StyleSheet, View, type ImageStyle, type StyleProp, type ViewStyle } from 'react-native';
import { MinioImage } from '@/media/images/MinioImage';
import { GamePlaceholder } from './GamePlaceholder';

type Props = {
  /** Stored path of the icon. */
  uri?: string | null;
  size?: number;
  /** A circle unless said otherwise. */
  borderRadius?: number;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
};

/** The icon of a game. */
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
      ground="#FFFFFF"
      // the frame alone is round: a round picture within it would have a white rim
      containerStyle={[{ borderRadius }, containerStyle]}
      imageStyle={imageStyle}
    />
  );
}

const styles = StyleSheet.create({ placeholder: { overflow: 'hidden' } });
