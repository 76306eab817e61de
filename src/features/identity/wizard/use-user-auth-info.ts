import { useEffect, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import type { LocalFile } from '@/device/types/files';
import { useTranslation } from '@/localisation/i18n';
import { describeFaceVerify } from '../api';
import { useIdPhotos, type Side } from '../document/use-id-photos';
import { completedCheckId, type FaceResult } from '../face/messages';
import { useBankCard } from '../information/use-bank-card';
import { isUnfinishedCode } from '../organisation/options';
import { useOrganisationChoice } from '../organisation/use-organisation-choice';
import { personOf, withPhoto } from '../record/certificate';
import { forgetFailures } from '../record/failed-checks';
import { ID_CARD, type IdType } from '../record/lists';
import { useCertificate } from '../record/use-certificate';
import { useSubmission } from '../record/use-submission';
import { createMarks, useIdentityCheck } from './use-identity-check';
import { useSteps, type Step } from './use-steps';

const MAIN_BUTTON = {
  organisation: 'startingAuth.actions.next',
  document: 'startingAuth.actions.startIdentify',
  information: 'startingAuth.actions.submit',
  face: 'startingAuth.actions.goCertify',
} as const;

/** State and actions of the mainland verification, for any order of its steps. */
export function useUserAuthInfo(order: readonly [Step, ...Step[]]) {
  const { t } = useTranslation('user');
  const { isOnTop } = useStack();
  const { ToastSuccess, ToastFail } = useToast();
  const steps = useSteps(order);
  /** False if the face verification opens when the user submits. */
  const hasFaceStep = order.includes('face');

  const [idType, setIdType] = useState<IdType>(ID_CARD);
  const [marks] = useState(createMarks);
  const certificate = useCertificate({ onValidated: marks.onValidated });
  const { user, setUser, updateByField, organisationForm, informationForm } = certificate;
  const organisation = useOrganisationChoice({ needed: !steps.hasOrg, user, updateByField });
  const photos = useIdPhotos({
    user,
    onUpdateAttachment: (side, path) => setUser(old => withPhoto(old, side, path)),
    onUpdateUserInfo: read => {
      setUser(old => ({ ...old, ...read }));
      informationForm.current?.clearValidate(Object.keys(read) as (keyof typeof read)[]);
    },
  });
  const readBankCard = useBankCard(number => updateByField('bankAccountNumber', number));
  const checkIdentity = useIdentityCheck({ form: informationForm, marks });
  const submission = useSubmission();

  const [faceVisible, setFaceVisible] = useState(false);
  const [cameraSide, setCameraSide] = useState<Side>();
  /** Result of `personOf` for the person whose face was verified. */
  const [facePassed, setFacePassed] = useState('');
  const [faceFailed, setFaceFailed] = useState(false);
  const isFacePassed = facePassed === personOf(user);

  // failed checks of an earlier visit must not block this one
  useEffect(() => void forgetFailures(), []);

  const onCertifyResult = async (result: FaceResult) => {
    const certifyId = completedCheckId(result);
    if (!certifyId) {
      setFaceFailed(true);
      ToastFail(t('startingAuth.faceVerify.error'));
      return false;
    }
    const [, verdict] = await describeFaceVerify(certifyId);
    if (!verdict || !isOnTop()) return false;
    const isPassed = verdict.passed === 'T';
    setFacePassed(isPassed ? personOf(user) : '');
    setFaceFailed(!isPassed);
    if (isPassed) ToastSuccess(t('startingAuth.faceVerify.success'));
    else ToastFail(t('startingAuth.faceVerify.fail'));
    return isPassed;
  };

  /** Completes a step. False keeps the user on it. */
  const complete = {
    organisation: () => {
      if (!organisationForm.current?.validate().valid) return false;
      if (isUnfinishedCode(user.inviteCode)) updateByField('inviteCode', '');
      return true;
    },
    // in the legacy order, the personal data are already entered
    document: async () => photos.validate() && (hasFaceStep || (await photos.processOCR())),
    information: async () => {
      if (!informationForm.current?.validate().valid) return false;
      const isValid = await checkIdentity(user, idType);
      // without a face step, the face verification opens right away
      if (isValid && hasFaceStep && isOnTop()) ToastSuccess(t('startingAuth.tips.infoChecked'));
      return isValid;
    },
    face: () => true,
  };

  const next = useAction(async () => {
    // nothing is submitted if the user left during a check
    if (!(await complete[steps.current]()) || !isOnTop()) return;
    if (!steps.isLast) await steps.goToNext();
    else if (isFacePassed) await submission.run(user);
    else setFaceVisible(true);
  });

  const changeIdType = (type: IdType) => {
    setIdType(type);
    updateByField('idCardNumber', '');
  };

  const mainButton = () => {
    if (hasFaceStep && !steps.isLast) return t('startingAuth.actions.next');
    if (hasFaceStep && isFacePassed) return t('startingAuth.actions.submit');
    return t(MAIN_BUTTON[steps.current]);
  };

  return {
    ...certificate,
    ...steps,
    hasFaceStep,
    mainButton: mainButton(),
    clickNextStep: next.run,
    idType,
    changeIdType,
    organisation,
    photos,
    readBankCard,
    /** Fills the form from a photo of the portrait side, which is also kept for the document step. */
    readIdCard: async () => {
      if (await photos.pick(1)) await photos.processOCR();
    },
    camera: {
      side: cameraSide,
      open: setCameraSide,
      close: () => setCameraSide(undefined),
      keep: (photo: LocalFile) => cameraSide && void photos.handleFileProcessing(photo, cameraSide),
    },
    face: {
      visible: faceVisible,
      setVisible: setFaceVisible,
      onCertifyResult,
      // with a separate face step, the user submits by a button
      handleSubmit: async () => (hasFaceStep ? undefined : submission.run(user)),
    },
    certifyStatus: isFacePassed ? (2 as const) : faceFailed ? (1 as const) : (0 as const),
  };
}
