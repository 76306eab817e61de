/*
 * Draws the common frame of the input fields and fades its border colour when the error state
 * changes. The style order matters: callers can override the layout and the background, but the
 * transition and the border colour come last and win.
 */
import { StyleSheet, type ViewProps } from 'react-native';
import Animated from 'react-native-reanimated';
import { useTheme } from '@/ui/theme/theme';

/**
 * Room for a text input 40 high plus the border of 1 above and below.
 */
const FIELD_HEIGHT = 42;

const TRANSITION = { transitionProperty: 'borderColor', transitionDuration: 200 } as const;

type Props = ViewProps & {
  error?: boolean;
  borderColor?: string;
  /** Border colour while there is an error. */
  errorColor?: string;
};

/** Box around every input field. The border shows errors. */
export function FieldBox({ error, borderColor, errorColor, style, ...rest }: Props) {
  const { theme, bg } = useTheme();
  // Without an error or a colour the border is transparent, not absent, so the content doesn't
  // shift when an error appears.
  const border = error ? (errorColor ?? theme.highColor) : (borderColor ?? 'transparent');
  return (
    <Animated.View
      {...rest}
      style={[
        styles.box,
        { backgroundColor: bg.bgColorSecondary },
        style,
        TRANSITION,
        { borderColor: border },
      ]}
    />
  );
}

const styles = StyleSheet.create({
  box: {
    minHeight: FIELD_HEIGHT,
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 16,
    borderRadius: 24,
    borderWidth: 1,
  },
});
