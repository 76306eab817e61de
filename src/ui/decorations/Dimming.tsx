import type { ReactNode } from 'react';
import { Pressable } from 'react-native';

type DimmingProps = {
  onPress: (() => void) | undefined;
  label: string | undefined;
  /** Opacity while pressed. */
  activeOpacity?: number;
  children: ReactNode;
};

/** Makes a small drawing pressable when there is something to press it for. */
export function Dimming({ onPress, label, activeOpacity = 0.7, children }: DimmingProps) {
  if (!onPress) return children;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={label}
      onPress={onPress}
      style={({ pressed }) => ({
        alignItems: 'center',
        justifyContent: 'center',
        opacity: pressed ? activeOpacity : 1,
      })}
    >
      {children}
    </Pressable>
  );
}
