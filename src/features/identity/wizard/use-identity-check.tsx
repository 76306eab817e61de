import { useState, type RefObject } from 'react';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { isUnanswered } from '@/core/request/result';
import { useTranslation } from '@/localisation/i18n';
import { useStack } from '@/core/navigation/navigation';
import {
  userCertificateCheck,
  userCertificateCheckRemainingCount,
  type UserCertificateForm,
} from '../api';
import { certificateFingerprint, type CertificateField } from '../record/certificate';
import { recentFailures, rememberFailure, forgetFailures } from '../record/failed-checks';
import type { IdType } from '../record/lists';
import { showNoChecksLeft } from '../record/no-checks-left';
import type { CertificateForm } from '../record/use-certificate';
import { ErrorTips, ErrorTitle } from './ErrorTips';

const CHECKED_FIELDS = ['name', 'phone', 'idCardNumber', 'bankAccountNumber'] as const;

const LABELS = {
  name: 'startingAuth.form.name',
  phone: 'startingAuth.form.phone',
  idCardNumber: 'startingAuth.form.idNumber',
  bankAccountNumber: 'startingAuth.form.bankCard',
} as const;

/**
 * Error marks on the checked fields. The server doesn't report which field is wrong, so all are marked. The
 * marks are cleared as soon as one of the fields has a new valid value.
 */
export const createMarks = () => {
  let marked = false;
  return {
    mark(form: CertificateForm | null, textOf: (field: (typeof CHECKED_FIELDS)[number]) => string) {
      marked = true;
      form?.setFieldsError(Object.fromEntries(CHECKED_FIELDS.map(field => [field, textOf(field)])));
    },
    onValidated(field: CertificateField, isValid: boolean, form: CertificateForm) {
      if (!marked || !isValid || !CHECKED_FIELDS.some(name => name === field)) return;
      marked = false;
      form.clearValidate(CHECKED_FIELDS);
    },
  };
};

type Options = {
  form: RefObject<CertificateForm | null>;
  marks: ReturnType<typeof createMarks>;
};

/** Returns a function that resolves to true if the server confirms that the data belong to one person. */
export function useIdentityCheck({ form, marks }: Options) {
  const { t } = useTranslation('user');
  const { pop, isOnTop } = useStack();
  const { showLoading, hideLoading } = useToast();
  /** Fingerprint of the last data that passed, which are not checked again. */
  const [passed, setPassed] = useState('');

  const showMismatch = () =>
    MyAlert.alert(<ErrorTitle />, <ErrorTips />, [
      { text: 'user:startingAuth.actions.goToModify', isLinearGradient: true },
    ]);

  const send = async (user: UserCertificateForm, idType: IdType) => {
    const { userId, name, phone, idCardNumber, bankAccountNumber, email } = user;
    const [error] = await userCertificateCheck({
      userId,
      name,
      phone,
      idCardNumber,
      bankAccountNumber,
      identityType: idType,
      email,
    });
    return error;
  };

  /** Resolves to true, or to a function that shows the problem once the loading toast is hidden. */
  const check = async (
    user: UserCertificateForm,
    idType: IdType,
  ): Promise<true | (() => unknown)> => {
    const fingerprint = certificateFingerprint(user, idType);
    const start = Date.now();
    const failures = await recentFailures(start);
    if (failures.some(failure => failure.fingerprint === fingerprint)) return showMismatch;

    const [countError, left] = await userCertificateCheckRemainingCount(user.userId);
    if (!countError && !left) {
      return () => showNoChecksLeft({ text: 'common:actions.confirm', onPress: () => pop(2) });
    }

    // not sent if the user has left, since failed checks are limited per day
    if (!isOnTop()) return () => {};

    const error = await send(user, idType);
    if (!error) {
      await forgetFailures();
      setPassed(fingerprint);
      return true;
    }
    // without a response, the data may be correct
    if (isUnanswered(error)) return () => {};
    await rememberFailure(fingerprint, start);
    return () =>
      marks.mark(form.current, field => `信息校验异常，请检查${t(LABELS[field])}是否填写正确`);
  };

  return async (user: UserCertificateForm, idType: IdType) => {
    if (certificateFingerprint(user, idType) === passed) return true;
    showLoading(t('startingAuth.tips.infoChecking'));
    const outcome = await check(user, idType);
    hideLoading();
    if (outcome === true) return true;
    if (isOnTop()) outcome();
    return false;
  };
}
