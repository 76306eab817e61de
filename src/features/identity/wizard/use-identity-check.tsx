import { useState, type RefObject } from 'react';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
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

const CHECKED = ['name', 'phone', 'idCardNumber', 'bankAccountNumber'] as const;

const LABELS = {
  name: 'startingAuth.form.name',
  phone: 'startingAuth.form.phone',
  idCardNumber: 'startingAuth.form.idNumber',
  bankAccountNumber: 'startingAuth.form.bankCard',
} as const;

/**
 * After a refusal any of the four may be wrong, so all are marked. Once one of them has been changed and
 * holds, the marks say nothing any more.
 */
export const createMarks = () => {
  let marked = false;
  return {
    mark(form: CertificateForm | null, textOf: (field: (typeof CHECKED)[number]) => string) {
      marked = true;
      form?.setFieldsError(Object.fromEntries(CHECKED.map(field => [field, textOf(field)])));
    },
    onChecked(field: CertificateField, holds: boolean, form: CertificateForm) {
      if (!marked || !holds || !CHECKED.some(name => name === field)) return;
      marked = false;
      form.clearValidate(CHECKED);
    },
  };
};

type Options = {
  form: RefObject<CertificateForm | null>;
  marks: ReturnType<typeof createMarks>;
};

/** The platform checks whether the data belong to one person. Yields true when they do. */
export function useIdentityCheck({ form, marks }: Options) {
  const { t } = useTranslation('user');
  const { pop, isOnTop } = useStack();
  const { showLoading, hideLoading } = useToast();
  /** What passed need not be checked again. */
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

  /** What follows the check once the loading toast has gone. */
  const judge = async (
    user: UserCertificateForm,
    idType: IdType,
  ): Promise<true | (() => unknown)> => {
    const fingerprint = certificateFingerprint(user, idType);
    const start = Date.now();
    const failures = await recentFailures(start);
    if (failures.some(failure => failure.fingerprint === fingerprint)) return showMismatch;

    const [unknown, left] = await userCertificateCheckRemainingCount(user.userId);
    if (!unknown && !left) {
      return () => showNoChecksLeft({ text: 'common:actions.confirm', onPress: () => pop(2) });
    }

    // only a few checks a day are free
    if (!isOnTop()) return () => {};

    const error = await send(user, idType);
    if (!error) {
      await forgetFailures();
      setPassed(fingerprint);
      return true;
    }
    await rememberFailure(fingerprint, start);
    return () => {
      if (error.code === undefined) return;
      marks.mark(form.current, field => `信息校验异常，请检查${t(LABELS[field])}是否填写正确`);
    };
  };

  return async (user: UserCertificateForm, idType: IdType) => {
    if (certificateFingerprint(user, idType) === passed) return true;
    showLoading(t('startingAuth.tips.infoChecking'));
    const outcome = await judge(user, idType);
    hideLoading();
    if (outcome === true) return true;
    if (isOnTop()) outcome();
    return false;
  };
}
