/*
 * Bold caption above a field; a missing or empty text renders nothing, so its bottom margin leaves
 * no gap either.
 */
import type { StyleProp, TextStyle } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';

type Props = { children?: string; color?: string; style?: StyleProp<TextStyle> };

export function FieldLabel({ children, color, style }: Props) {
  if (!children) return null;
  return (
    <ThemeAppText bold lineHeight={20} color={color} style={[{ marginBottom: 12 }, style]}>
      {children}
    </ThemeAppText>
  );
}
