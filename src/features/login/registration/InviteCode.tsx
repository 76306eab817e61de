import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useLatest } from '@/core/hooks/use-latest';
import { getOrgByInviteCode } from '../api';
import { useTranslation } from '@/localisation/i18n';
import { FormField } from '@/ui/form/FormField';
import { TextField } from '@/ui/inputs/TextField';
import { Loading } from '@/ui/Loading';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { LOGIN_FIELD } from '../page/field';

const CODE_LENGTH = 8;

type Props = {
  value: string;
  setValue: (code: string) => void;
  error: string;
  /** Called with an error text, or with an empty text to clear it. */
  onError: (error: string) => void;
};

/** Optional invite code, with the name of its organisation. Must be rendered in a `Form`. */
export function InviteCode({ value, setValue, error, onError }: Props) {
  const { t } = useTranslation('register');
  const { theme, secondary } = useTheme();
  const latest = useLatest();
  const [{ loading, name }, setSearch] = useState({ loading: false, name: '' });

  const handleChange = (typed: string) => {
    const code = typed.trim().slice(0, CODE_LENGTH);
    if (code === value) return;
    const isComplete = code.length === CODE_LENGTH;
    setValue(code);
    onError('');
    setSearch({ loading: isComplete, name: '' });
    // also run for an incomplete code, so that the response for the previous one is dropped
    void latest.run(
      async () => (isComplete ? getOrgByInviteCode(code) : undefined),
      outcome => {
        if (!outcome) return;
        const [error, organisation] = outcome;
        setSearch({ loading: false, name: organisation?.name ?? '' });
        // a network error doesn't make the code invalid; the registration checks it again
        const isRefused = error ? error.code !== undefined : !organisation;
        if (isRefused) onError(t('errors.inviteCodeInvalid'));
      },
    );
  };

  const note = error || (name && `注册成功后您将加入【${name}】`);
  return (
    <FormField label={t('labels.inviteCode')} style={styles.field}>
      <TextField
        accessibilityLabel={t('labels.inviteCode')}
        placeholder={t('placeholder.inviteCode')}
        value={value}
        onChangeText={handleChange}
        autoCapitalize="characters"
        autoCorrect={false}
        error={error !== ''}
        style={LOGIN_FIELD}
        suffix={loading && <Loading size={30} style={styles.spinner} />}
      />
      {note ? (
        <ThemeAppText
          accessibilityRole={error ? 'alert' : undefined}
          fontSize={12}
          lineHeight={16}
          color={error ? theme.highColor : secondary}
          style={styles.note}
        >
          {note}
        </ThemeAppText>
      ) : null}
    </FormField>
  );
}

// a note of one line fits into the gap below the field
const styles = StyleSheet.create({
  field: { marginBottom: 32 },
  // offsets the empty margin of the animation
  spinner: { marginRight: -6 },
  note: { marginTop: 4, marginBottom: -20 },
});
