import { useEffect, useState } from 'react';
import { isSingapore } from '@/core/environments';
import { generateUUID } from '@/core/formats/uuid';
import { useTranslation } from '@/localisation/i18n';
import { ACCOUNT_KINDS, type LoginType } from './account-kinds';
import { lastLogin } from './last-login';
import { useLoginAgreementStore } from './login-agreement';

const LOGIN_TYPES: readonly LoginType[] = isSingapore ? ['email'] : ['phone', 'email'];

type LoginData = {
  /** Calling code of the phone, which is checked against it and sent without it. */
  areaCode: number | undefined;
  phone: string;
  email: string;
  password: string;
  /** What was read from the picture of `captchaKey`. */
  captcha: string;
  /** The captcha is open while there is a key. Each key is good for one picture. */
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

/** What one login screen is being told: the kind of account, the account, the captcha and the consent. */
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

  /** The next login screen opens with an account that is whole. */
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

  /** A stale answer changes nothing: the user has closed the captcha meanwhile, or has another picture. */
  const changeCaptcha = (captchaKey: string) =>
    setLoginData(old =>
      old.captchaKey === loginData.captchaKey ? { ...old, captcha: '', captchaKey } : old,
    );
  /** Opens the captcha, or gives it another picture. */
  const refreshCaptcha = () => changeCaptcha(generateUUID());
  /** Closes the captcha. */
  const resetCaptcha = () => changeCaptcha('');

  const account = loginData[loginType];
  return {
    LoginTabs: LOGIN_TYPES.map(key => ({ key, name: t(ACCOUNT_KINDS[key].tab) })),
    loginType,
    handleTypeChange,

    ...loginData,
    /** The phone or the e-mail address, whichever tab is open. */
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
    /** What the open captcha shows and changes. */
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
