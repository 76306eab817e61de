/*
 * Wraps `Input` with the defaults shared by the login fields and the settings of one kind. The
 * order of the spreads matters, since later props win.
 */
import { useTranslation } from '@/localisation/i18n';
import { Input, type InputProps } from '@/ui/inputs/Input';
import { useTheme } from '@/ui/theme/theme';
import { LOGIN_FIELD } from './field';

/** Settings for the keyboard and the password manager. */
const KINDS = {
  email: { keyboardType: 'email-address', autoComplete: 'email' },
  username: { autoComplete: 'username' },
  password: { isSecureTextEntry: true, autoComplete: 'current-password' },
} as const satisfies Record<string, Partial<InputProps>>;

/**
 * Callers can set only these props. `kind` also selects the placeholder, so a new kind needs its
 * own `placeholder` text.
 */
type Props = Pick<InputProps, 'label' | 'value' | 'setValue'> & { kind: keyof typeof KINDS };

/** Text field of the login pages. */
export function LoginInput({ kind, ...input }: Props) {
  const { t } = useTranslation('login');
  const { theme } = useTheme();
  return (
    <Input
      placeholder={t(`placeholder.${kind}`)}
      placeholderTextColor={theme.textColorLight}
      autoCapitalize="none"
      autoCorrect={false}
      {...KINDS[kind]}
      {...input}
      style={LOGIN_FIELD}
    />
  );
}
