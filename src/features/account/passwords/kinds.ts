import type { Quiet } from '@/core/request/carry-out';
import { LOGIN_ENDED } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import {
  changePayPasswordByEmail,
  changePayPasswordV2,
  editPasswordByEmail,
  editPasswordV2,
  resetPassword,
  resetPasswordByEmail,
  verifyUsablePassword,
} from '../api';
import { isLoginPassword, isPayPassword, type PasswordEntries } from './password-rules';

type Send = (entries: PasswordEntries, quiet: Quiet) => ReturnType<typeof resetPassword>;

const byPhone = ({ phone, password, code }: PasswordEntries) => ({ phone, password, code });
const byEmail = ({ email, password, code }: PasswordEntries) => ({
  email,
  password,
  emailCode: code,
});

/** Also used for a reset, with an empty old password. */
const changePay = {
  phone: (entries, quiet) =>
    changePayPasswordV2({ ...byPhone(entries), oldPassword: entries.oldPassword }, quiet),
  email: (entries, quiet) =>
    changePayPasswordByEmail({ ...byEmail(entries), oldPassword: entries.oldPassword }, quiet),
} satisfies Record<string, Send>;

/** Checks whether the login password was changed. An ended login proves it, too. */
const isLoginPasswordSet = async ({ password }: PasswordEntries, quiet: Quiet) => {
  const { user } = useUserInfo.getState();
  if (!user) return false;
  const [error] = await verifyUsablePassword(user.username, password, {
    ...quiet,
    ignoreExpiry: true,
  });
  return !error || error.code === LOGIN_ENDED;
};

/** Differences between the login password and the transfer password. */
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
        phone: (entries, quiet) => resetPassword(byPhone(entries), quiet),
        email: (entries, quiet) => resetPasswordByEmail(byEmail(entries), quiet),
      },
      edit: {
        phone: (entries, quiet) =>
          editPasswordV2({ ...byPhone(entries), oldPassword: entries.oldPassword }, quiet),
        email: (entries, quiet) =>
          editPasswordByEmail({ ...byEmail(entries), oldPassword: entries.oldPassword }, quiet),
      },
    } satisfies Record<string, Record<string, Send>>,
    isSet: isLoginPasswordSet,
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
    /** The server offers no way to check it. */
    isSet: async () => false,
  },
} as const;
