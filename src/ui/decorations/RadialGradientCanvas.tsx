import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { GlowCard } from './GlowCard';

type RadialGradientCanvasProps = {
  containerStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  /** Colours of the glow. `positions` has their offsets, from 0 to 1. */
  colors?: readonly string[];
  positions?: readonly number[];
  children?: ReactNode;
};

/** Card with a glow in custom colours. */
export function RadialGradientCanvas({ backgroundColor, ...rest }: RadialGradientCanvasProps) {
  const { bgColorSecondary } = useTheme().bg;
  const fill = backgroundColor ?? bgColorSecondary;
  return <GlowCard {...rest} backgroundColor={fill} base={fill} />;
}
