import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';

type Props = {
  colors?: readonly [string, string];
  style?: StyleProp<ViewStyle>;
  /** Turns the block into a button with centred content. */
  onPress?: () => unknown;
  /** Shows a spinner and disables the button. */
  busy?: boolean;
  children?: ReactNode;
};

const VIOLET_TO_BLUE = ['#7640FF', '#0073FF'] as const;

/** Gradient background of cards and buttons, violet to blue by default. */
export function LinearGradientBlock(props: Props) {
  const { colors = VIOLET_TO_BLUE, style, onPress, busy, children } = props;
  return (
    <LinearGradient
      colors={colors}
      start={{ x: 0.2, y: 0.8 }}
      end={{ x: 1.2, y: 0.8 }}
      style={[styles.box, onPress && styles.button, style]}
    >
      {onPress ? (
        <Touchable aria-busy={busy} disabled={busy} onPress={onPress} style={styles.content}>
          {busy && <ActivityIndicator size="small" color="#FFFFFF" />}
          {children}
        </Touchable>
      ) : (
        children
      )}
    </LinearGradient>
  );
}

const styles = StyleSheet.create({
  box: { borderRadius: 16, overflow: 'hidden' },
  button: { height: 48, borderRadius: 8 },
  content: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    paddingHorizontal: 14,
  },
});
