import { Children, type ReactNode } from 'react';
import {
  ActivityIndicator,
  StyleSheet,
  View,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { BrandGradient } from '@/ui/decorations/BrandGradient';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { Touchable } from './Touchable';

const HEIGHT = { small: 24, middle: 32, large: 42 } as const;

/** Smaller buttons also take touches beyond their edges. */
const LEAST_TOUCH_HEIGHT = 40;

type Props = {
  type?: 'linearGradient' | 'primary' | 'default';
  size?: keyof typeof HEIGHT;
  rounded?: boolean;
  /** Fills the parent's width. Default: fits the content. */
  fill?: boolean;
  /** Shows a spinner and disables the button. Use with `useAction`: `loading={submit.busy}`. */
  loading?: boolean;
  disabled?: boolean;
  /** Opacity of the background. A pale button still accepts presses, e.g. to report missing input. */
  strength?: number;
  onPress?: () => unknown;
  /** Accessibility state, for a button that is one of several choices. */
  selected?: boolean;
  /** Accessible name of a button without text. */
  label?: string;
  containerStyle?: StyleProp<ViewStyle>;
  /** Style of the background; it can change height and radius. */
  style?: StyleProp<ViewStyle>;
  contentStyle?: StyleProp<ViewStyle>;
  /** Style of all texts. Its colour also applies to the spinner. */
  textStyle?: StyleProp<TextStyle>;
  children?: ReactNode;
};

export function Button(props: Props) {
  const { size = 'middle', rounded, fill, loading, disabled } = props;
  const container = StyleSheet.flatten(props.containerStyle) ?? {};
  const { type = 'linearGradient', strength = disabled ? 0.5 : 1 } = props;
  const { bg } = useTheme();
  const textStyle: TextStyle = StyleSheet.flatten([
    type !== 'default' && styles.main,
    props.textStyle,
  ]);
  const grows = fill || WIDTH_STYLES.some(name => container[name] !== undefined);
  return (
    <View style={[styles.container, fill && styles.full, container]} pointerEvents="box-none">
      <Touchable
        accessibilityLabel={props.label}
        aria-busy={loading}
        aria-selected={props.selected}
        disabled={disabled || loading}
        touchMargin={Math.max(0, (LEAST_TOUCH_HEIGHT - HEIGHT[size]) / 2)}
        onPress={props.onPress}
        style={[styles.button, grows && styles.grows]}
      >
        <Background
          type={type}
          style={[
            styles.background,
            { height: HEIGHT[size], borderRadius: rounded ? 32 : 8 },
            props.style,
          ]}
        >
          {strength < 1 && (
            <View
              style={[
                StyleSheet.absoluteFill,
                { backgroundColor: bg.bgColorPrimary, opacity: 1 - strength },
              ]}
            />
          )}
          <View style={[styles.content, disabled && styles.disabled, props.contentStyle]}>
            {loading && (
              <ActivityIndicator
                size="small"
                style={styles.spinner}
                color={textStyle?.color ?? '#FFFFFF'}
              />
            )}
            {Children.map(props.children, child => {
              if (typeof child !== 'string' && typeof child !== 'number') return child;
              if (!String(child).trim()) return null;
              return (
                <ThemeAppText
                  numberOfLines={1}
                  fontSize={textStyle?.fontSize}
                  style={[styles.text, textStyle]}
                >
                  {child}
                </ThemeAppText>
              );
            })}
          </View>
        </Background>
      </Touchable>
    </View>
  );
}

type BackgroundProps = { type: string; style: StyleProp<ViewStyle>; children: ReactNode };

function Background({ type, style, children }: BackgroundProps) {
  const { primary, bg } = useTheme();
  if (type === 'linearGradient') {
    return <BrandGradient style={style}>{children}</BrandGradient>;
  }
  const backgroundColor = type === 'primary' ? primary : bg.bgColorTertiary;
  return <View style={[{ backgroundColor }, style]}>{children}</View>;
}

/** Container styles that set a width, which the button then fills. */
const WIDTH_STYLES = ['width', 'minWidth', 'flex', 'flexGrow', 'flexBasis'] as const;

const styles = StyleSheet.create({
  // a row keeps the button as wide as its content if the parent stretches the container
  container: { flexDirection: 'row' },
  full: { width: '100%' },
  button: { flexShrink: 1 },
  grows: { flexGrow: 1 },
  disabled: { opacity: 0.75 },
  background: { overflow: 'hidden' },
  content: {
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
  },
  spinner: { marginRight: 4, transform: [{ scale: 0.8 }] },
  text: { flexShrink: 1 },
  /** Text on gradient and primary buttons. */
  main: { color: '#FFFFFF', fontWeight: '600' },
});
