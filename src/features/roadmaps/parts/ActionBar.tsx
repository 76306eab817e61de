import { LinearGradient } from 'expo-linear-gradient';
import type { PropsWithChildren } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { hexToRgba } from '@/core/formats/colours';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';
import { textColorOn } from '@/ui/theme/tokens';
import { MARKS, type Mark } from './marks';

const HEIGHT = 100;

type GradientProps = { height?: number; style?: StyleProp<ViewStyle> };

/** Gradient behind the buttons at the bottom of a page, into which the content fades. */
export function BottomGradient({ height = HEIGHT, style, ...rest }: GradientProps) {
  const { bgColorSecondary } = useTheme().bg;
  return (
    <LinearGradient
      pointerEvents="none"
      colors={[hexToRgba(bgColorSecondary, 0.1), bgColorSecondary]}
      style={[styles.gradient, { height }, style]}
      {...rest}
    />
  );
}

/** Bar with buttons at the bottom of a page, above the scrolling content. */
export function ActionBar({ children }: PropsWithChildren) {
  const { bottom } = useSafeAreaInsets();
  return (
    <View
      style={[styles.bar, { paddingBottom: Math.max(24, bottom + 8) }]}
      pointerEvents="box-none"
    >
      <BottomGradient />
      {children}
    </View>
  );
}

export function MarkIcon({ mark, color }: { mark: Mark; color: string }) {
  return <SvgIcon {...MARKS[mark]} xml={MARKS[mark].xml.replaceAll('#FFFFFF', color)} />;
}

export const DISABLED_COLOR = '#666A7399';

type ActionProps = {
  color: string;
  textColor?: string;
  /** Opacity of the label. A pale button still responds to taps, to explain why the action is not available. */
  opacity?: number;
  mark?: Mark;
  disabled?: boolean;
  onPress?: () => unknown;
  children: string;
};

export function ActionButton(props: ActionProps) {
  const { color, opacity = 1, mark, disabled, onPress, children } = props;
  const { textColor = textColorOn(color) } = props;
  return (
    <Button
      type="default"
      size="large"
      rounded
      disabled={disabled}
      strength={1}
      onPress={onPress}
      containerStyle={styles.button}
      style={{ backgroundColor: color }}
      contentStyle={[styles.content, { opacity }]}
      textStyle={[styles.text, { color: textColor }]}
    >
      {mark && <MarkIcon mark={mark} color={textColor} />}
      {children}
    </Button>
  );
}

const styles = StyleSheet.create({
  gradient: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: HEIGHT,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: 12,
    paddingHorizontal: 16,
  },
  button: { flex: 1 },
  content: { gap: 6, paddingHorizontal: 8 },
  text: { fontSize: 14, fontWeight: 'bold' },
});
