import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { TextField, type TextFieldProps } from '@/ui/inputs/TextField';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { FieldTitle } from './FieldTitle';

const HINT_COLOR = 'rgb(238, 190, 119)';

type Props = Pick<
  TextFieldProps,
  | 'value'
  | 'placeholder'
  | 'keyboardType'
  | 'maxLength'
  | 'editable'
  | 'autoComplete'
  | 'textContentType'
> & {
  label: string;
  /** Shows the required mark. Default: true. */
  required?: boolean;
  /** Hint below the field. */
  desc?: string;
  /** Applied to every typed text before `onChangeText` is called. */
  formatText?: (text: string) => string;
  onChangeText?: (text: string) => void;
  /** Adds a button to fill the field from a photo. */
  onPress?: () => void;
  /** Replaces that button at the right end of the field. */
  suffix?: ReactNode;
};

/** Labelled text field, controlled by its parent. */
export function AuthInputForm(props: Props) {
  const { label, required = true, desc, formatText, onChangeText, onPress, ...field } = props;
  const { t } = useTranslation('user');
  const { bg } = useTheme();
  return (
    <View>
      <FieldTitle required={required}>{label}</FieldTitle>
      <TextField
        accessibilityLabel={label}
        borderColor={bg.bgColorTertiary}
        autoCorrect={false}
        suffix={onPress && <IdentifyButton onPress={onPress} />}
        {...field}
        placeholder={field.placeholder ?? t('startingAuth.form.placeholder')}
        onChangeText={typed => onChangeText?.(formatText ? formatText(typed) : typed)}
      />
      {desc && (
        <View style={styles.hint}>
          <SvgIcon name="report" size={12} color={HINT_COLOR} />
          <ThemeAppText fontSize={12} lineHeight={16} color={HINT_COLOR} style={styles.text}>
            {desc}
          </ThemeAppText>
        </View>
      )}
    </View>
  );
}

/** Button to fill a field from a photo. */
export function IdentifyButton({ onPress }: { onPress: () => void }) {
  const { t } = useTranslation('user');
  return (
    <Button size="small" rounded onPress={onPress} containerStyle={styles.button}>
      {t('startingAuth.form.identify')}
    </Button>
  );
}

const styles = StyleSheet.create({
  hint: { flexDirection: 'row', alignItems: 'center', gap: 4, marginTop: 6 },
  text: { flexShrink: 1 },
  button: { marginLeft: 8, marginRight: -6 },
});
