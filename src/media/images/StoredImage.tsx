import type { ReactNode } from 'react';
import {
  StyleSheet,
  View,
  type DimensionValue,
  type ImageStyle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { Picture, type ResizeMode } from './Picture';

/** Props shared by the components that display a stored image in a box. */
export type PictureBoxProps = {
  width?: DimensionValue;
  height?: DimensionValue;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  resizeMode?: ResizeMode;
  /** Darkens the bottom of the image. */
  showShadow?: boolean;
};

type Props = Pick<PictureBoxProps, 'resizeMode' | 'showShadow'> & {
  /** Empty if there is no image to display. */
  address: string;
  loading: boolean;
  /** Style of the image. The placeholders take its size and radius. */
  style: StyleProp<ImageStyle>;
  /** Placeholder while the image loads. */
  waiting: ReactNode;
  /** Placeholder for a missing image. */
  missing: ReactNode;
  onBroken?: () => void;
  /** Colour behind transparent parts of the image. */
  backgroundColor?: string;
  /** Replaces the whole box of a missing image, including its size and background. */
  fallback?: ReactNode;
};

/** Image with placeholders for loading and missing. */
export function StoredImage(props: Props) {
  const { address, loading, style, fallback } = props;
  if (loading) return <Placeholder like={style}>{props.waiting}</Placeholder>;
  const missing = fallback ?? <Placeholder like={style}>{props.missing}</Placeholder>;
  if (!address) return missing;
  return (
    <Picture
      source={address}
      resizeMode={props.resizeMode}
      style={style}
      shaded={props.showShadow}
      backgroundColor={props.backgroundColor}
      onBroken={props.onBroken}
      fallback={missing}
    />
  );
}

function Placeholder({ like, children }: { like: StyleProp<ImageStyle>; children: ReactNode }) {
  const { theme } = useTheme();
  const { width, height, borderRadius } = StyleSheet.flatten(like) ?? {};
  const backgroundColor = theme.backgroundColor2;
  return (
    <View style={[styles.placeholder, { width, height, borderRadius, backgroundColor }]}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  placeholder: { alignItems: 'center', justifyContent: 'center' },
});
