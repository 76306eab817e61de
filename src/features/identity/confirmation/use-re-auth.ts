import { useState } from 'react';
import { RESEND_PAUSE_S } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useCountdown } from '@/core/hooks/use-countdown';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { carryOut } from '@/core/request/carry-out';
import { validateBankAccountNumber, validatePhone } from '@/core/validators';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import {
  checkUserReAuth,
  getReAuthConfig,
  getReAuthPhoneCaptcha,
  updateUserReAuth,
  type ReAuthForm,
} from '../api';
import { ID_CARD, MAINLAND_CALLING_CODE } from '../record/lists';

/** Time to read the success toast before the screen closes. */
const CLOSE_DELAY_MS = 1200;

const EMPTY: ReAuthForm = {
  name: '',
  identityType: ID_CARD,
  idCardNumber: '',
  bankAccountNumber: '',
  phone: '',
  phoneCaptcha: '',
};

/** Required fields, in the order in which the error message lists missing ones. */
const REQUIRED: readonly [keyof ReAuthForm, LabelKey][] = [
  ['name', 'user:startingAuth.form.name'],
  ['idCardNumber', 'user:startingAuth.form.idNumber'],
  ['bankAccountNumber', 'user:startingAuth.form.bankCard'],
  ['phone', 'user:startingAuth.form.phone'],
  ['phoneCaptcha', 'user:startingAuth.form.verifyCode'],
];

export function useReAuth() {
  const { t } = useTranslation('user');
  const { goBack, isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { countdown, setCountdown } = useCountdown();
  const [form, setForm] = useState(EMPTY);
  const change = (part: Partial<ReAuthForm>) => setForm(old => ({ ...old, ...part }));

  const sendCode = useAction(async () => {
    if (!validatePhone(form.phone, MAINLAND_CALLING_CODE)) {
      return ToastFail(t('startingAuth.tips.invalidPhone'));
    }
    showLoading(t('register:getVerifyCodeLoading'));
    const [error] = await getReAuthPhoneCaptcha(form.phone);
    hideLoading();
    if (error) return;
    setCountdown(RESEND_PAUSE_S);
    change({ phoneCaptcha: '' });
    ToastSuccess(t('register:success.verifyCode'));
  });

  const problemOf = (entered: ReAuthForm) => {
    const missing = REQUIRED.filter(([field]) => !entered[field]).map(([, label]) => t(label));
    if (missing.length) {
      return t('startingAuth.tips.fieldRequired', { fields: missing.join('、') });
    }
    if (!validatePhone(entered.phone, MAINLAND_CALLING_CODE)) {
      return t('startingAuth.tips.invalidPhone');
    }
    if (!validateBankAccountNumber(entered.bankAccountNumber)) {
      return t('startingAuth.tips.bankCardLength');
    }
    return undefined;
  };

  const submit = useAction(async () => {
    const problem = problemOf(form);
    if (problem) return ToastFail(problem);
    showLoading(t('startingAuth.tips.infoChecking'));
    const [checkError] = await checkUserReAuth(form);
    if (checkError || !isOnTop()) return hideLoading();
    showLoading(t('startingAuth.tips.submiting'));
    const [updateError] = await carryOut(
      quiet => updateUserReAuth(form, quiet),
      async quiet => {
        const [error, isDue] = await getReAuthConfig(quiet);
        return !error && isDue !== 1;
      },
    );
    hideLoading();
    if (updateError) return;
    ToastSuccess(t('startingAuth.tips.submitSuccess'));
    // keeps the button busy, as the code can't be used again
    await pause(CLOSE_DELAY_MS);
    goBack();
  });

  return { form, change, countdown, sendCode, submit };
}
