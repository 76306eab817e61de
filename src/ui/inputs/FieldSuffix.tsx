import type { ReactNode } from 'react';
import { Pressable, type StyleProp, type TextStyle } from 'react-native';
import { TouchMargin } from '@/device/TouchMargin';
import { AppText } from '@/ui/AppText';
import { useTheme } from '@/ui/theme/theme';

const TOUCH_MARGIN = 10;

type Props = {
  children: ReactNode;
  style?: StyleProp<TextStyle>;
  disabled?: boolean;
  onPress?: () => void;
};

/** What stands at the right end of a field: a text can be pressed, anything else is drawn as it is. */
export function FieldSuffix({ children, style, disabled, onPress }: Props) {
  const { text } = useTheme();
  if (typeof children !== 'string') return children;
  if (!children) return null;
  const words = (
    <AppText style={[{ fontSize: 14, lineHeight: 20, color: text.textColorSecondary }, style]}>
      {children}
    </AppText>
  );
  return (
    <Pressable
      accessibilityRole={onPress && 'button'}
      hitSlop={TOUCH_MARGIN}
      disabled={disabled || !onPress}
      onPress={() => onPress?.()}
      style={({ pressed }) => ({ marginLeft: 12, opacity: pressed ? 0.7 : 1 })}
    >
      <TouchMargin by={TOUCH_MARGIN} />
      {words}
    </Pressable>
  );
}
