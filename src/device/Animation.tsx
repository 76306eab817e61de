import LottieView from 'lottie-react-native';
import type { AnimationProps } from './types/rendering';

export function Animation({ animation, width, height, loop = true, style }: AnimationProps) {
  return <LottieView source={animation} autoPlay loop={loop} style={[{ width, height }, style]} />;
}
