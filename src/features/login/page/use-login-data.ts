import { useEffect, useState } from 'react';
import { isSingapore } from '@/core/environments';
import { generateUUID } from '@/core/formats/uuid';
import { useTranslation } from '@/localisation/i18n';
import { ACCOUNT_KINDS, type LoginType } from './account-kinds';
import { lastLogin } from './last-login';
import { useLoginAgreementStore } from './login-agreement';

const LOGIN_TYPES: readonly LoginType[] = isSingapore ? ['email'] : ['phone', 'email'];

type LoginData = {
  /** Calling code of the phone. Only used for validation, not sent. */
  areaCode: number | undefined;
  phone: string;
  email: string;
  password: string;
  /** Typed answer to the captcha. */
  captcha: string;
  /** Key of the captcha picture. The captcha is open while it is not empty. */
  captchaKey: string;
};

const EMPTY: LoginData = {
  areaCode: undefined,
  phone: '',
  email: '',
  password: '',
  captcha: '',
  captchaKey: '',
};

/** Entries of a login screen: account, password, captcha and consent. */
export function useLoginData() {
  const { t } = useTranslation('login');
  const { isAgree, setIsAgree } = useLoginAgreementStore();
  const [loginType, setLoginType] = useState<LoginType>(LOGIN_TYPES[0] ?? 'email');
  const [loginData, setLoginData] = useState(EMPTY);

  const change = (part: Partial<LoginData>) => setLoginData(old => ({ ...old, ...part }));

  useEffect(() => {
    useLoginAgreementStore.getState().checkAgreementValid();
    void lastLogin.read().then(last => {
      if (!last || !LOGIN_TYPES.includes(last.loginType)) return;
      setLoginType(last.loginType);
      setLoginData(old => ({ ...old, [last.loginType]: last.account }));
    });
  }, []);

  /** Stores a valid account for the next login screen. */
  const handleAccountChange = (type: LoginType) => (account: string) => {
    change({ [type]: account });
    if (ACCOUNT_KINDS[type].isValid(account, loginData.areaCode))
      void lastLogin.keep(type, account);
    else void lastLogin.forget();
  };

  const handleAreaCodeChange = (areaCode: number) => change({ areaCode });

  const handleTypeChange = (type: LoginType) => {
    void lastLogin.forget();
    setLoginType(type);
    change({ phone: '', email: '' });
  };

  /** Ignores calls from stale renders, after which the captcha was closed or has a new picture. */
  const changeCaptcha = (captchaKey: string) =>
    setLoginData(old =>
      old.captchaKey === loginData.captchaKey ? { ...old, captcha: '', captchaKey } : old,
    );
  /** Opens the captcha, or loads a new picture. */
  const refreshCaptcha = () => changeCaptcha(generateUUID());
  const resetCaptcha = () => changeCaptcha('');

  const account = loginData[loginType];
  return {
    LoginTabs: LOGIN_TYPES.map(key => ({ key, name: t(ACCOUNT_KINDS[key].tab) })),
    loginType,
    handleTypeChange,

    ...loginData,
    /** Phone number or e-mail address, depending on the selected tab. */
    account,
    isAccountValid: ACCOUNT_KINDS[loginType].isValid(account, loginData.areaCode),
    handlePhoneChange: handleAccountChange('phone'),
    handleEmailChange: handleAccountChange('email'),
    handleAreaCodeChange,
    setPassword: (password: string) => change({ password }),

    isAgree,
    setIsAgree,

    refreshCaptcha,
    resetCaptcha,
    /** Props of `ImageCaptcha`. */
    imageCaptcha: {
      captchaKey: loginData.captchaKey,
      captchaValue: loginData.captcha,
      setCaptchaValue: (captcha: string) => change({ captcha }),
      onRefresh: refreshCaptcha,
      onClose: resetCaptcha,
    },
  };
}

export type LoginState = ReturnType<typeof useLoginData>;
