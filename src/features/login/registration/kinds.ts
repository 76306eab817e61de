import { emailRegister, register } from '../api';
import { validateEmail } from '@/core/validators';

export type RegisterValues = {
  account: string;
  code: string;
  password: string;
  confirmPassword: string;
};

type Form = RegisterValues & { inviteCode: string };

/** Differences between registration by phone and by e-mail. Texts are keys of the `register` namespace. */
export const REGISTRATIONS = {
  phone: {
    label: 'tabs.phone',
    placeholder: 'placeholder.phone',
    error: 'errors.phone',
    isValid: (account: string) => account.trim() !== '',
    codeLabel: 'labels.phoneVerifyCode',
    codePlaceholder: 'placeholder.phoneVerifyCode',
    register: ({ account, ...form }: Form) => register({ ...form, phone: account.trim() }),
  },
  email: {
    label: 'tabs.email',
    placeholder: 'placeholder.email',
    error: 'errors.email',
    isValid: validateEmail,
    codeLabel: 'labels.emailVerifyCode',
    codePlaceholder: 'placeholder.emailVerifyCode',
    register: ({ account, code, ...form }: Form) =>
      emailRegister({ ...form, email: account.trim(), emailCode: code }),
  },
} as const;
