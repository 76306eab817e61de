import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';

/** A drawing is pressed for something that has a name, or not at all. */
export type Press =
  | { onPress?: undefined; label?: undefined }
  | {
      onPress: (() => void) | undefined;
      /** What a press does, for those who use a screen reader. */
      label: string;
    };

type Props = PropsWithChildren<{ style?: StyleProp<ViewStyle>; activeOpacity?: number }> & Press;

/** Lets a small drawing be pressed when there is something to press it for. */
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
