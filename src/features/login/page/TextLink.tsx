/*
 * Renders its text as a link in the secondary colour of the theme; the `touchMargin` of 12 makes
 * the line of height 20 easier to hit without changing how the text looks.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = { children: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** Words that lead to another way of logging in. */
export function TextLink({ children, onPress, style }: Props) {
  const { secondary } = useTheme();
  return (
    <Touchable accessibilityRole="link" touchMargin={12} onPress={onPress} style={style}>
      <ThemeAppText lineHeight={20} color={secondary}>
        {children}
      </ThemeAppText>
    </Touchable>
  );
}
