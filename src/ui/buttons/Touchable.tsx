import type { ReactNode } from 'react';
import { Pressable, type PressableProps, type StyleProp, type ViewStyle } from 'react-native';
import { TouchMargin } from '@/device/TouchMargin';

type Props = Omit<PressableProps, 'onPress' | 'hitSlop' | 'style' | 'children'> & {
  onPress?: () => unknown;
  /** Enlarges the touch area on every side, in points. Small elements need 8 to 12. */
  touchMargin?: number;
  /** Opacity while pressed. */
  activeOpacity?: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
};

/** Base of everything pressable except `Button`. Fades while pressed. */
export function Touchable(props: Props) {
  const { onPress, touchMargin = 0, activeOpacity = 0.7, style, children, ...rest } = props;
  return (
    <Pressable
      accessibilityRole="button"
      // browsers ignore `aria-selected` on buttons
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
