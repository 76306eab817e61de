import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';

/** A pressable drawing must have an accessible name. */
export type Press =
  | { onPress?: undefined; label?: undefined }
  | {
      onPress: (() => void) | undefined;
      /** Accessible name: what a press does. */
      label: string;
    };

type Props = PropsWithChildren<{ style?: StyleProp<ViewStyle>; activeOpacity?: number }> & Press;

/** Makes a small drawing pressable if `onPress` is given. */
export function TouchableDrawing({ onPress, label, style, activeOpacity, children }: Props) {
  if (!onPress) return children;
  return (
    <Touchable
      accessibilityLabel={label}
      touchMargin={10}
      activeOpacity={activeOpacity}
      onPress={onPress}
      style={[style, styles.centred]}
    >
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
