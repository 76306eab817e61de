import { View, type DimensionValue } from 'react-native';

type Props = {
  /** Which side fills the parent when it is not given: the width or, for "vertical", the height. */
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
