import { Pressable, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { TouchMargin } from '@/device/TouchMargin';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

const TOUCH_MARGIN = 12;

type Props = { children: string; onPress: () => void; style?: StyleProp<ViewStyle> };

/** Words that lead to another way of logging in. */
export function TextLink({ children, onPress, style }: Props) {
  const { secondary } = useTheme();
  return (
    <Pressable
      accessibilityRole="link"
      hitSlop={TOUCH_MARGIN}
      onPress={onPress}
      style={({ pressed }) => [style, pressed && styles.pressed]}
    >
      <TouchMargin by={TOUCH_MARGIN} />
      <ThemeAppText lineHeight={20} color={secondary}>
        {children}
      </ThemeAppText>
    </Pressable>
  );
}

const styles = StyleSheet.create({ pressed: { opacity: 0.6 } });
