import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { TouchMargin } from '@/device/TouchMargin';

type Props = Omit<PressableProps, 'onPress' | 'hitSlop' | 'style' | 'children'> & {
  onPress?: () => unknown;
  /** How far around itself it takes touches; something small needs 8 to 12. */
  touchMargin?: number;
  /** Opacity under the finger. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Anything that can be pressed and is no `Button`. It fades under the finger. */
export function Touchable(props: Props) {
  const { onPress, touchMargin = 0, activeOpacity = 0.7, style, children, ...rest } = props;
  return (
    <Pressable
      accessibilityRole="button"
      // a chosen button is "selected" on phones and "pressed" in a browser
      aria-pressed={rest.role || rest.accessibilityRole ? undefined : rest['aria-selected']}
      {...rest}
      hitSlop={touchMargin}
      onPress={() => onPress?.()}
      style={({ pressed }) => [style, pressed && { opacity: activeOpacity }]}
    >
      {touchMargin > 0 && <TouchMargin by={touchMargin} />}
      {children}
    </Pressable>
  );
}
