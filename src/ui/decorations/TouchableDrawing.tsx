import type { ReactNode } from 'react';
import { Touchable } from '@/ui/buttons/Touchable';

type Props = {
  onPress: (() => void) | undefined;
  label: string | undefined;
  /** Opacity under the finger. */
  activeOpacity?: number;
  children: ReactNode;
};

/** A small drawing that can be pressed when there is something to press it for. */
export function TouchableDrawing({ onPress, label, activeOpacity, children }: Props) {
  if (!onPress) return children;
  return (
    <Touchable
      accessibilityLabel={label}
      touchMargin={10}
      activeOpacity={activeOpacity}
      onPress={onPress}
      style={{ alignItems: 'center', justifyContent: 'center' }}
    >
      {children}
    </Touchable>
  );
}
