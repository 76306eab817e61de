import { useEffect, useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { useUserInfo } from '@/core/stores/session';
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

/** In their order, with the keys of their titles. Whoever has an organisation is not asked for one. */
const STEPS = [
  { kind: 'organisation', title: 'startingAuth.steps.selectOrg' },
  { kind: 'document', title: 'startingAuth.steps.uploadCert' },
  { kind: 'information', title: 'startingAuth.steps.fillInfo' },
] as const;

const MAIN_BUTTON = {
  organisation: 'startingAuth.actions.next',
  document: 'startingAuth.actions.startIdentify',
  information: 'startingAuth.actions.submit',
} as const;

const DOUBLE_TAP_MS = 300;

/** The verification on the mainland: its steps, the record that they fill, and what each must bring. */
export function useUserAuthInfo() {
  const { t } = useTranslation('user');
  const { ToastSuccess, ToastFail } = useToast();
  // the platform gives the user an organisation before the wizard has closed
  const [hasOrg] = useState(() => Boolean(useUserInfo.getState().user?.organizationId));
  const steps = hasOrg ? STEPS.slice(1) : STEPS;
  const [index, setIndex] = useState(0);
  const current = steps[index] ?? STEPS[2];

  const [idType, setIdType] = useState<IdType>(ID_CARD);
  const [marks] = useState(createMarks);
  const certificate = useCertificate({ onChecked: marks.onChecked });
  const { user, setUser, updateByField, organisationForm, informationForm } = certificate;
  const organisation = useOrganisationChoice({ needed: !hasOrg, user, updateByField });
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

  const turnTo = async (place: number) => {
    setIndex(place);
    // the second tap of a double one would already press the button of the next step
    await new Promise(resolve => setTimeout(resolve, DOUBLE_TAP_MS));
  };
  const previous = useAction(() => turnTo(index - 1));
  const next = useAction(async () => {
    if (!(await isDone[current.kind]())) return;
    if (current.kind !== 'information') await turnTo(index + 1);
    else if (facePassed === personOf(user)) await submission.run(user);
    else setFaceVisible(true);
  });

  const changeIdType = (type: IdType) => {
    setIdType(type);
    updateByField('idCardNumber', '');
  };

  return {
    ...certificate,
    hasOrg,
    step: index + 1,
    maxStepNum: steps.length,
    title: `${t(current.title)}（${index + 1}/${steps.length}）`,
    mainButton: t(MAIN_BUTTON[current.kind]),
    clickNextStep: next.run,
    goToPrevious: index > 0 ? previous.run : undefined,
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
