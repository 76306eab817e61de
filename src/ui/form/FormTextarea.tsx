/*
 * Multi-line input bound to a form field. The field's state is split between two components:
 * `FieldBox` shows the error, while `FieldText` gets the value and the label and reports typing to
 * `write`.
 */
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { AppTextInputProps } from '@/ui/AppText';
import { FieldBox } from '@/ui/inputs/FieldBox';
import { FieldText } from '@/ui/inputs/FieldText';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { useTextControl, type FormControlProps } from './form-context';

type Props = FormControlProps &
  Omit<AppTextInputProps, 'style' | 'value' | 'onChangeText'> & {
    /** Style of the box. */
    style?: StyleProp<ViewStyle>;
  };

/** Multi-line text field. Changes are reported by the form's `onValuesChange` only. */
export function FormTextarea({ name, error, style, ...input }: Props) {
  const control = useTextControl({ name, error });
  // The error is taken out here because the box draws it; the remaining props go to the text
  // input.
  const { error: isWrong, ...field } = control.field;
  const { bg } = useTheme();
  return (
    <FieldBox
      error={isWrong}
      errorColor={COLORS.refused}
      borderColor={bg.bgColorTertiary}
      style={[styles.box, style]}
    >
      <FieldText
        {...field}
        {...input}
        multiline
        textAlignVertical="top"
        onChangeText={control.write}
        style={styles.text}
      />
    </FieldBox>
  );
}

/**
 * The heights add up: 84 for the text, 2 × 7 padding and 2 × 1 border make 100. `height: 'auto'`
 * lifts the fixed 40 of `FieldText`, so the text can grow.
 */
const styles = StyleSheet.create({
  box: { minHeight: 100, borderRadius: 8, paddingVertical: 7, alignItems: 'stretch' },
  text: { height: 'auto', minHeight: 84, lineHeight: 20 },
});
