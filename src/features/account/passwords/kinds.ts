import {
  changePayPasswordByEmail,
  changePayPasswordV2,
  editPasswordByEmail,
  editPasswordV2,
  resetPassword,
  resetPasswordByEmail,
} from '../api';
import { isLoginPassword, isPayPassword, type PasswordEntries } from './password-rules';

type Send = (entries: PasswordEntries) => ReturnType<typeof resetPassword>;

const byPhone = ({ phone, password, code }: PasswordEntries) => ({ phone, password, code });
const byEmail = ({ email, password, code }: PasswordEntries) => ({
  email,
  password,
  emailCode: code,
});

/** Whoever has forgotten the old transfer password sends it empty. */
const changePay = {
  phone: (entries: PasswordEntries) =>
    changePayPasswordV2({ ...byPhone(entries), oldPassword: entries.oldPassword }),
  email: (entries: PasswordEntries) =>
    changePayPasswordByEmail({ ...byEmail(entries), oldPassword: entries.oldPassword }),
} satisfies Record<string, Send>;

/** In what the change of the login password and that of the transfer password differ. */
export const PASSWORD_KINDS = {
  login: {
    texts: 'userPassword',
    isValid: isLoginPassword,
    submit: { reset: 'userPassword.confirmReset', edit: 'userPassword.confirmModify' },
    progress: 'userPassword.modifying',
    email: 'userPassword.placeholderEmail',
    fields: {
      oldPassword: ['userPassword.oldPasswordLabel', 'userPassword.oldPasswordPlaceholder'],
      password: ['userPassword.newPasswordLabel', 'userPassword.newPasswordPlaceholder'],
      confirmPassword: [
        'userPassword.confirmPasswordLabel',
        'userPassword.confirmPasswordPlaceholder',
      ],
    },
    mistakes: {
      phone: 'userPassword.errorPhone',
      email: 'userPassword.errorEmail',
      code: 'userPassword.errorCode',
      old: 'userPassword.errorOldPassword',
      password: 'userPassword.errorPasswordLength',
      repeated: 'userPassword.errorConfirmPassword',
      different: 'userPassword.errorPasswordMismatch',
    },
    send: {
      reset: {
        phone: entries => resetPassword(byPhone(entries)),
        email: entries => resetPasswordByEmail(byEmail(entries)),
      },
      edit: {
        phone: entries => editPasswordV2({ ...byPhone(entries), oldPassword: entries.oldPassword }),
        email: entries =>
          editPasswordByEmail({ ...byEmail(entries), oldPassword: entries.oldPassword }),
      },
    } satisfies Record<string, Record<string, Send>>,
  },
  pay: {
    texts: 'payPassword',
    isValid: isPayPassword,
    submit: { reset: 'payPassword.resetTitle', edit: 'payPassword.modifyTitle' },
    progress: 'payPassword.processing',
    email: 'payPassword.placeholderInputEmail',
    fields: {
      oldPassword: ['payPassword.oldPassword', 'payPassword.placeholderInputOld'],
      password: ['payPassword.newPassword', 'payPassword.placeholderInputNew'],
      confirmPassword: ['payPassword.confirmNewPassword', 'payPassword.placeholderInputConfirm'],
    },
    mistakes: {
      phone: 'payPassword.errorPhone',
      email: 'payPassword.errorEmail',
      code: 'payPassword.errorCode',
      old: 'payPassword.errorOldRequired',
      password: 'payPassword.errorLength',
      repeated: 'payPassword.errorConfirmRequired',
      different: 'payPassword.errorNewNotMatch',
    },
    send: { reset: changePay, edit: changePay },
  },
} as const;
