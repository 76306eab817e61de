import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { GlowCard } from './GlowCard';

type RadialGradientCardProps = {
  containerStyle?: StyleProp<ViewStyle>;
  /** Fill of the card until its glow is drawn. */
  backgroundColor?: string;
  /** Colour under the glow. */
  color?: string;
  children?: ReactNode;
};

/** A card with the app's own glow on a chosen colour. */
export function RadialGradientCard(props: RadialGradientCardProps) {
  const { backgroundColor, color = COLORS.box, ...rest } = props;
  const { bgColorSecondary } = useTheme().bg;
  return <GlowCard {...rest} backgroundColor={backgroundColor ?? bgColorSecondary} base={color} />;
}
