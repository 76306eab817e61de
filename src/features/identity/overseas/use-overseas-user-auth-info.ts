import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import type { CertificatePhoto } from '@/core/api/user';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { describeEkycFaceVerify } from '../api';
import { useOrganisationChoice } from '../organisation/use-organisation-choice';
import { newCertificate, personOf } from '../record/certificate';
import { useCertificate } from '../record/use-certificate';
import { useSubmission } from '../record/use-submission';
import { useSteps } from '../wizard/use-steps';
import type { EkycResult } from './EkycWebview';
import type { OverseasIdType } from './lists';

type PassedCheck = {
  /** Result of `personOf` for the checked person. */
  person: string;
  /** Pictures of the document shown during the check. */
  photos: CertificatePhoto[];
};

const photosOf = (idImage?: string | null): CertificatePhoto[] =>
  idImage
    ? [
        { type: 1, url: idImage },
        { type: 2, url: idImage },
      ]
    : [];

/** State and actions of the overseas verification: one form, then a check of face and document. */
export function useOverseasUserAuthInfo() {
  const { t } = useTranslation('user');
  const { pop, isOnTop } = useStack();
  const { ToastFail, showLoading, hideLoading } = useToast();
  const steps = useSteps(['organisation', 'information']);
  const [idType, setIdType] = useState<OverseasIdType>('CHN01001');
  const [firstName, setFirstName] = useState('');
  const [lastName, setLastName] = useState('');

  const certificate = useCertificate({
    initial: newCertificate(useUserInfo.getState().user, []),
    change: (record, field, value) => ({ ...record, [field]: value }),
  });
  const { updateByField, organisationForm, informationForm } = certificate;
  const user = { ...certificate.user, name: (lastName + firstName).trim() };
  const organisation = useOrganisationChoice({ needed: !steps.hasOrg, user, updateByField });
  const submission = useSubmission();

  const [faceVisible, setFaceVisible] = useState(false);
  const [retryKey, setRetryKey] = useState(0);
  const [check, setCheck] = useState<PassedCheck>();
  // a changed name or document number needs a new check
  const passed = check?.person === personOf(user) ? check : undefined;

  const handleSubmit = ({ photos }: PassedCheck) =>
    submission.run({ ...user, userCertificateAttachmentVOList: photos });

  const evaluate = async ({ certifyId, merchantBizId }: EkycResult) => {
    if (!certifyId) return ToastFail(t('startingAuth.faceVerify.error'));
    showLoading(t('overseasUserAuth.tips.faceAuthRes'));
    const [error, verdict] = await describeEkycFaceVerify({ certifyId, merchantBizId });
    hideLoading();
    // a failed request doesn't mean that the face was refused
    if (error || !isOnTop()) return undefined;
    const isPassed = verdict.passed === 'T';
    const newCheck = isPassed
      ? { person: personOf(user), photos: photosOf(verdict.idImage) }
      : undefined;
    setCheck(newCheck);
    return newCheck ? handleSubmit(newCheck) : ToastFail(t('startingAuth.faceVerify.fail'));
  };

  const { run: onEkycCertifyResult } = useAction(async (result: EkycResult) => {
    if (result.type === 'retry') return setRetryKey(count => count + 1);
    if (result.type !== 'goback' && result.type !== 'submit' && !result.certifyId) return undefined;
    setFaceVisible(false);
    // closes the wizard and the page that opened it
    return result.type === 'goback' ? pop(2) : evaluate(result);
  });

  const next = useAction(async () => {
    if (steps.current === 'organisation') {
      if (organisationForm.current?.validate().valid) await steps.goToNext();
      return;
    }
    if (!informationForm.current?.validate().valid) return;
    if (passed) await handleSubmit(passed);
    else setFaceVisible(true);
  });

  const changeIdType = (type: OverseasIdType) => {
    setIdType(type);
    updateByField('idCardNumber', '');
  };

  const mainButton = () => {
    if (!steps.isLast) return t('startingAuth.actions.next');
    return t(passed ? 'startingAuth.actions.submit' : 'startingAuth.actions.startFaceVerify');
  };

  return {
    ...steps,
    ...certificate,
    user,
    organisation,
    mainButton: mainButton(),
    clickNextStep: next.run,
    idType,
    changeIdType,
    name: { firstName, lastName, setFirstName, setLastName },
    face: { visible: faceVisible, setVisible: setFaceVisible, retryKey, onEkycCertifyResult },
  };
}
