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

/** What every box takes that holds a stored image. */
export type PictureBoxProps = {
  width?: DimensionValue;
  height?: DimensionValue;
  containerStyle?: StyleProp<ViewStyle>;
  imageStyle?: StyleProp<ImageStyle>;
  resizeMode?: ResizeMode;
  /** Darkens the lower end of the picture. */
  showShadow?: boolean;
};

type Props = Pick<PictureBoxProps, 'resizeMode' | 'showShadow'> & {
  /** Empty while there is nothing to show. */
  address: string;
  loading: boolean;
  /** The shape of the picture, which what stands for it takes too. */
  style: StyleProp<ImageStyle>;
  waiting: ReactNode;
  missing: ReactNode;
  onBroken?: () => void;
  /** Colour behind the transparent parts of the picture. */
  ground?: string;
  /** Stands in place of a missing picture, in a shape of its own. */
  fallback?: ReactNode;
};

/** A picture, or what stands for one that is on its way or missing. */
export function StoredImage(props: Props) {
  const { address, loading, style, fallback } = props;
  if (loading) return <Place like={style}>{props.waiting}</Place>;
  const missing = fallback ?? <Place like={style}>{props.missing}</Place>;
  if (!address) return missing;
  return (
    <Picture
      source={address}
      resizeMode={props.resizeMode}
      style={style}
      shaded={props.showShadow}
      ground={props.ground}
      onBroken={props.onBroken}
      fallback={missing}
    />
  );
}

function Place({ like, children }: { like: StyleProp<ImageStyle>; children: ReactNode }) {
  const { theme } = useTheme();
  const { width, height, borderRadius } = StyleSheet.flatten(like) ?? {};
  const backgroundColor = theme.backgroundColor2;
  return (
    <View style={[styles.place, { width, height, borderRadius, backgroundColor }]}>{children}</View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center' },
});
