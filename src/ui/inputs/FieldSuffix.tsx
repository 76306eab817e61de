import type { ReactNode } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { AppText } from '@/ui/AppText';
import { Touchable } from '@/ui/buttons/Touchable';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  children: ReactNode;
  style?: StyleProp<TextStyle>;
  disabled?: boolean;
  onPress?: () => void;
};

/** Element at the right end of a field. A string becomes a button, anything else is rendered as it is. */
export function FieldSuffix({ children, style, disabled, onPress }: Props) {
  const { text } = useTheme();
  if (typeof children !== 'string') return children;
  if (!children) return null;
  return (
    <Touchable
      accessibilityRole={onPress && 'button'}
      touchMargin={10}
      disabled={disabled || !onPress}
      onPress={onPress}
      style={{ marginLeft: 12 }}
    >
      <AppText style={[{ fontSize: 14, lineHeight: 20, color: text.textColorSecondary }, style]}>
        {children}
      </AppText>
    </Touchable>
  );
}
