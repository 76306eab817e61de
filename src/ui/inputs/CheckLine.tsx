import type { ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';

const CHECKBOX_SIZE = 14;

type Props = {
  checked: boolean;
  onCheck: (checked: boolean) => void;
  /** Accessible name: what the user agrees to. */
  label: string;
  /** Line height of the text, used to align the checkbox with its first line. */
  lineHeight: number;
  /** Draws a square checkbox instead of a round one. */
  square?: boolean;
  /** Colour of the checked box. Default: the theme's primary colour. */
  color?: string;
  /** Text, which may contain links. */
  children: ReactNode;
};

/** Checkbox with a text. A tap anywhere on the line toggles it. */
export function CheckLine(props: Props) {
  const { checked, onCheck, label, lineHeight, square, children } = props;
  const { text, primary } = useTheme();
  const color = props.color ?? primary;
  const check = () => {
    Keyboard.dismiss();
    onCheck(!checked);
  };
  return (
    <Pressable
      accessible={false}
      tabIndex={-1}
      onPress={check}
      style={({ pressed }) => [styles.line, pressed && styles.pressed]}
    >
      <Touchable
        accessibilityRole="checkbox"
        accessibilityLabel={label}
        aria-checked={checked}
        touchMargin={12}
        onPress={check}
        style={[
          styles.mark,
          { marginTop: (lineHeight - CHECKBOX_SIZE) / 2, borderColor: text.textColorSecondary },
          square && styles.box,
          checked && { borderColor: color, backgroundColor: color },
        ]}
      >
        {checked && <SvgIcon name="selected" width={8} height={10} color="#FFFFFF" />}
      </Touchable>
      {children}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: 8, paddingVertical: 4 },
  pressed: { opacity: 0.7 },
  mark: {
    width: CHECKBOX_SIZE,
    height: CHECKBOX_SIZE,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: CHECKBOX_SIZE / 2,
    borderWidth: 1,
  },
  box: { borderRadius: 4 },
});
