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

/** A face check that was passed: whose it was, and the document that the person showed. */
type PassedCheck = { person: string; photos: CertificatePhoto[] };

const photosOf = (idImage?: string | null): CertificatePhoto[] =>
  idImage
    ? [
        { type: 1, url: idImage },
        { type: 2, url: idImage },
      ]
    : [];

/** The verification overseas: one form, a check of face and document, and the record that both fill. */
export function useOverseasUserAuthInfo() {
  const { t } = useTranslation('user');
  const { pop, isOnTop } = useStack();
  const { ToastFail, showLoading, hideLoading } = useToast();
  const steps = useSteps(['organisation', 'information']);
  const [idType, setIdType] = useState<OverseasIdType>('CHN01001');
  const [firstName, setFirstName] = useState('');
  const [lastName, setLastName] = useState('');

  const certificate = useCertificate({
    first: newCertificate(useUserInfo.getState().user, []),
    change: (record, field, value) => ({ ...record, [field]: value }),
  });
  const { updateByField, organisationForm, informationForm } = certificate;
  const user = { ...certificate.user, name: (lastName + firstName).trim() };
  const organisation = useOrganisationChoice({ needed: !steps.hasOrg, user, updateByField });
  const submission = useSubmission();

  const [faceVisible, setFaceVisible] = useState(false);
  const [retryKey, setRetryKey] = useState(0);
  const [calendarVisible, setCalendarVisible] = useState(false);
  const [check, setCheck] = useState<PassedCheck>();
  // it counts for nobody else, nor does the document
  const passed = check?.person === personOf(user) ? check : undefined;

  const handleSubmit = ({ photos }: PassedCheck) =>
    submission.run({ ...user, userCertificateAttachmentVOList: photos });

  const judge = async ({ certifyId, merchantBizId }: EkycResult) => {
    showLoading(t('overseasUserAuth.tips.faceAuthRes'));
    const [, verdict] = certifyId
      ? await describeEkycFaceVerify({ certifyId, merchantBizId })
      : [null, null];
    hideLoading();
    if (!isOnTop()) return;
    const isPassed = verdict?.passed === 'T';
    const newCheck = isPassed
      ? { person: personOf(user), photos: photosOf(verdict.idImage) }
      : undefined;
    setCheck(newCheck);
    if (newCheck) await handleSubmit(newCheck);
    else ToastFail(t(verdict ? 'startingAuth.faceVerify.fail' : 'startingAuth.faceVerify.error'));
  };

  const { run: onEkycCertifyResult } = useAction(async (result: EkycResult) => {
    if (result.type === 'retry') return setRetryKey(count => count + 1);
    if (result.type !== 'goback' && result.type !== 'submit' && !result.certifyId) return undefined;
    setFaceVisible(false);
    // the wizard, and the page on which it was started
    return result.type === 'goback' ? pop(2) : judge(result);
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
    setIdType,
    name: { firstName, lastName, setFirstName, setLastName },
    calendar: {
      show: calendarVisible,
      open: () => setCalendarVisible(true),
      onClose: () => setCalendarVisible(false),
    },
    face: { visible: faceVisible, setVisible: setFaceVisible, retryKey, onEkycCertifyResult },
  };
}
