import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { GlowCard } from './GlowCard';

type RadialGradientCardProps = {
  containerStyle?: StyleProp<ViewStyle>;
  /** Background until the glow is drawn. */
  backgroundColor?: string;
  /** Colour below the glow. */
  color?: string;
  children?: ReactNode;
};

/** Card with the app's standard glow. */
export function RadialGradientCard(props: RadialGradientCardProps) {
  const { backgroundColor, color = COLORS.box, ...rest } = props;
  const { bgColorSecondary } = useTheme().bg;
  return <GlowCard {...rest} backgroundColor={backgroundColor ?? bgColorSecondary} base={color} />;
}
