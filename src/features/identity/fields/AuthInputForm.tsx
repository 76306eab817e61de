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
  /** Marks the field; on unless said otherwise. */
  required?: boolean;
  /** A hint under the field. */
  desc?: string;
  /** Applied to every typed text before it is handed out. */
  formatText?: (text: string) => string;
  onChangeText?: (text: string) => void;
  /** Reads the value from a photo, by a button in the field. */
  onPress?: () => void;
  /** Stands at the right end in place of that button. */
  suffix?: ReactNode;
};

/** A labelled line of text whose owner holds the value. */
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

/** Fills a field from a photo. */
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
