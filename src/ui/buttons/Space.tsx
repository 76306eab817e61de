import { View, type DimensionValue } from 'react-native';

type Props = {
  /** Axis that fills the parent by default: the width, or the height if "vertical". */
  direction?: 'horizontal' | 'vertical';
  width?: DimensionValue;
  height?: DimensionValue;
  backgroundColor?: string;
};

/** A gap between stacked or side-by-side elements. */
export function Space({ direction = 'horizontal', width, height, backgroundColor }: Props) {
  const size =
    direction === 'horizontal'
      ? { width: width ?? '100%', height }
      : { width, height: height ?? '100%' };
  return <View style={[size, { backgroundColor: backgroundColor ?? 'transparent' }]} />;
}
