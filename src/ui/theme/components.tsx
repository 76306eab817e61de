import { useEffect, type PropsWithChildren } from 'react';
import {
  AccessibilityInfo,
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
import { FittingText } from '@/device/FittingText';
import { useTheme } from './theme';

type Tokens = ReturnType<typeof useTheme>;

/** Text colours by purpose. */
const TONES = {
  primary: ({ text }: Tokens) => text.textColorPrimary,
  /** Explanations, and labels next to a value. */
  secondary: ({ text }: Tokens) => text.textColorSecondary,
  /** Unimportant text, such as hints and placeholders. */
  tertiary: ({ text }: Tokens) => text.textColorTertiary,
  /** On a coloured background. */
  inverse: ({ text }: Tokens) => text.textColorQuaternary,
  accent: ({ secondary }: Tokens) => secondary,
  error: ({ theme }: Tokens) => theme.highColor,
} as const;

export type ThemeTextProps = TextProps & {
  tone?: keyof typeof TONES;
  /** For colours that no tone has. */
  color?: string;
  fontSize?: number;
  bold?: boolean;
  lineHeight?: number;
  includeFontPadding?: boolean;
};

/** Reads the text out when it appears. Browsers do so by themselves for the role "alert", phones don't. */
function AlertText(props: TextProps) {
  const { children } = props;
  useEffect(() => {
    if (typeof children === 'string') AccessibilityInfo.announceForAccessibility(children);
  }, [children]);
  return <Text {...props} />;
}

export function ThemeText(props: ThemeTextProps) {
  const { tone = 'primary', color, fontSize = 14, bold, lineHeight, ...others } = props;
  const { includeFontPadding, style, ...rest } = others;
  const tokens = useTheme();
  const own: TextStyle = {
    color: color ?? TONES[tone](tokens),
    fontSize,
    lineHeight: lineHeight || fontSize * 1.2,
    fontWeight: bold ? 'bold' : 'normal',
    ...(includeFontPadding === undefined ? {} : { includeFontPadding }),
  };
  const PlainText = rest.accessibilityRole === 'alert' ? AlertText : Text;
  const TextComponent = rest.adjustsFontSizeToFit ? FittingText : PlainText;
  return <TextComponent {...rest} style={[own, style]} />;
}

/** Standard text component. Ignores the system's font scaling. */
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
