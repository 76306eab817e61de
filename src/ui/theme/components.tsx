import type { PropsWithChildren } from 'react';
import {
  Pressable,
  StyleSheet,
  Text,
  View,
  type PressableProps,
  type StyleProp,
  type TextProps,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { useTheme } from './theme';

export type ThemeTextProps = TextProps & {
  color?: string;
  fontSize?: number;
  bold?: boolean;
  lineHeight?: number;
  includeFontPadding?: boolean;
};

export function ThemeText(props: ThemeTextProps) {
  const { color, fontSize = 14, bold, lineHeight, includeFontPadding, style, ...rest } = props;
  const { text } = useTheme();
  const own: TextStyle = {
    color: color ?? text.textColorPrimary,
    fontSize,
    lineHeight: lineHeight || fontSize * 1.2,
    fontWeight: bold ? 'bold' : 'normal',
    ...(includeFontPadding === undefined ? {} : { includeFontPadding }),
  };
  return <Text {...rest} style={[own, style]} />;
}

/** The text of nearly every screen: it keeps its size when the system enlarges texts. */
export function ThemeAppText(props: ThemeTextProps) {
  return <ThemeText {...props} allowFontScaling={false} />;
}

type ThemeViewProps = PropsWithChildren<{ style?: StyleProp<ViewStyle>; backgroundColor?: string }>;

export function ThemeView({ style, backgroundColor, children }: ThemeViewProps) {
  const { bg } = useTheme();
  return (
    <View style={[style, { backgroundColor: backgroundColor ?? bg.bgColorPrimary }]}>
      {children}
    </View>
  );
}

export function ThemePressable({ style, children, ...rest }: PressableProps) {
  const { primary } = useTheme();
  const isText = typeof children === 'string' || typeof children === 'number';
  return (
    <Pressable
      accessibilityRole="button"
      {...rest}
      style={state => [
        styles.pressable,
        state.pressed && styles.pressed,
        typeof style === 'function' ? style(state) : style,
        { backgroundColor: primary },
      ]}
    >
      {isText ? <ThemeText fontSize={16}>{children}</ThemeText> : children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pressable: { width: '100%', alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.7 },
});
