import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import type { AppTextInputProps } from '@/ui/AppText';
import { FieldBox } from '@/ui/inputs/FieldBox';
import { FieldLabel } from '@/ui/inputs/FieldLabel';
import { FieldText } from '@/ui/inputs/FieldText';
import { useTheme } from '@/ui/theme/theme';

type Props = Omit<AppTextInputProps, 'style' | 'onChangeText'> & {
  label?: string;
  value: string;
  setValue?: (text: string) => void;
};

/** Text field of the binding pages, paler if it is read-only. */
export function BindingInput({ label, placeholder, setValue, editable = true, ...field }: Props) {
  const { t } = useTranslation('user');
  const { text } = useTheme();
  return (
    <View>
      <FieldLabel>{label}</FieldLabel>
      <FieldBox style={styles.box}>
        <FieldText
          accessibilityLabel={label}
          placeholder={placeholder ?? t('payPassword.inputPlaceholder')}
          {...field}
          editable={editable}
          onChangeText={setValue}
          style={!editable && { color: text.textColorTertiary }}
        />
      </FieldBox>
    </View>
  );
}

/** Style of all fields on the binding pages. */
export const BINDING_BOX = { borderRadius: 16, marginBottom: 16 } as const;

const styles = StyleSheet.create({ box: BINDING_BOX });
