import type { ReactNode } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useTheme } from '@/ui/theme/theme';

const MARK = 14;

type Props = {
  checked: boolean;
  onCheck: (checked: boolean) => void;
  /** What is consented to, in plain words. */
  label: string;
  /** Of the words, whose first line the mark stands beside. */
  lineHeight: number;
  /** The mark is a box in place of a circle. */
  square?: boolean;
  /** Of the mark once it is set; by default the theme's primary colour. */
  color?: string;
  /** The words; they may hold links. */
  children: ReactNode;
};

/** Words with a mark that says yes to them. A tap anywhere on the line sets it. */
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
          { marginTop: (lineHeight - MARK) / 2, borderColor: text.textColorSecondary },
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
    width: MARK,
    height: MARK,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: MARK / 2,
    borderWidth: 1,
  },
  box: { borderRadius: 4 },
});
