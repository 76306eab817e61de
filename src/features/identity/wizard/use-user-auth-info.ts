import { useEffect, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import type { LocalFile } from '@/device/types';
import { useTranslation } from '@/localisation/i18n';
import { describeFaceVerify } from '../api';
import { useIdPhotos, type Side } from '../document/use-id-photos';
import { finishedCheck, type FaceResult } from '../face/messages';
import { useBankCard } from '../information/use-bank-card';
import { isUnfinishedCode } from '../organisation/options';
import { useOrganisationChoice } from '../organisation/use-organisation-choice';
import { personOf, withPhoto } from '../record/certificate';
import { forgetFailures } from '../record/failed-checks';
import { ID_CARD, type IdType } from '../record/lists';
import { useCertificate } from '../record/use-certificate';
import { useSubmission } from '../record/use-submission';
import { createMarks, useIdentityCheck } from './use-identity-check';
import { useSteps } from './use-steps';

const MAIN_BUTTON = {
  organisation: 'startingAuth.actions.next',
  document: 'startingAuth.actions.startIdentify',
  information: 'startingAuth.actions.submit',
} as const;

/** The verification on the mainland: its steps, the record that they fill, and what each must bring. */
export function useUserAuthInfo() {
  const { t } = useTranslation('user');
  const { ToastSuccess, ToastFail } = useToast();
  const steps = useSteps(['organisation', 'document', 'information']);

  const [idType, setIdType] = useState<IdType>(ID_CARD);
  const [marks] = useState(createMarks);
  const certificate = useCertificate({ onChecked: marks.onChecked });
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
  const [calendarVisible, setCalendarVisible] = useState(false);
  /** Whose face was right. */
  const [facePassed, setFacePassed] = useState('');

  // what failed at an earlier visit stands in nobody's way
  useEffect(() => void forgetFailures(), []);

  const onCertifyResult = async (result: FaceResult) => {
    const certifyId = finishedCheck(result);
    if (!certifyId) {
      ToastFail(t('startingAuth.faceVerify.error'));
      return false;
    }
    const [, verdict] = await describeFaceVerify(certifyId);
    if (!verdict) return false;
    const isPassed = verdict.passed === 'T';
    setFacePassed(isPassed ? personOf(user) : '');
    if (isPassed) ToastSuccess(t('startingAuth.faceVerify.success'));
    else ToastFail(t('startingAuth.faceVerify.fail'));
    return isPassed;
  };

  const isDone = {
    organisation: () => {
      if (!organisationForm.current?.validate().valid) return false;
      if (isUnfinishedCode(user.inviteCode)) updateByField('inviteCode', '');
      return true;
    },
    document: async () => photos.validate() && (await photos.processOCR()),
    information: async () =>
      Boolean(informationForm.current?.validate().valid) && (await checkIdentity(user, idType)),
  };

  const next = useAction(async () => {
    if (!(await isDone[steps.current]())) return;
    if (!steps.isLast) await steps.goToNext();
    else if (facePassed === personOf(user)) await submission.run(user);
    else setFaceVisible(true);
  });

  const changeIdType = (type: IdType) => {
    setIdType(type);
    updateByField('idCardNumber', '');
  };

  return {
    ...certificate,
    ...steps,
    mainButton: t(MAIN_BUTTON[steps.current]),
    clickNextStep: next.run,
    idType,
    changeIdType,
    organisation,
    photos,
    readBankCard,
    camera: {
      side: cameraSide,
      open: setCameraSide,
      close: () => setCameraSide(undefined),
      keep: (photo: LocalFile) => cameraSide && void photos.handleFileProcessing(photo, cameraSide),
    },
    calendar: {
      show: calendarVisible,
      open: () => setCalendarVisible(true),
      onClose: () => setCalendarVisible(false),
    },
    face: {
      visible: faceVisible,
      setVisible: setFaceVisible,
      onCertifyResult,
      handleSubmit: () => submission.run(user),
    },
  };
}
