import { emailRegister, register } from '../api';
import { validateEmail } from '@/core/validators';

export type RegisterValues = {
  account: string;
  code: string;
  password: string;
  confirmPassword: string;
};

type Form = RegisterValues & { inviteCode: string };

/** Where a registration by phone and one by e-mail differ. The keys are those of the register texts. */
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
