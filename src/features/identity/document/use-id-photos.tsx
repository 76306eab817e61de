import { useEffect, useRef, useState } from 'react';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useStack } from '@/core/navigation/navigation';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { isUnanswered } from '@/core/request/result';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types/files';
import { netCardCheckBindStatus } from '@/features/login/api';
import { useNNIAuth } from '@/features/login/shared/network-identity/use-nnia-auth';
import { useTranslation } from '@/localisation/i18n';
import { uploadFile } from '@/media/files/file-service';
import { idCardOCR, type IdCardReading, type UserCertificateForm } from '../api';
import { CardFacts, type Facts } from '../record/CardFacts';
import { pickCardPhoto, showRecognitionFailed } from '../record/card-photo';
import { photoOf, readIdCard } from '../record/certificate';

const MAX_PHOTO_BYTES = 10 * 1024 * 1024;

/** Side with the portrait (1) or the emblem (2). */
export type Side = 1 | 2;

type Options = {
  user: UserCertificateForm;
  onUpdateAttachment: (side: Side, path: string) => void;
  /** Receives the recognised data once the user has confirmed them. */
  onUpdateUserInfo: (read: ReturnType<typeof readIdCard>) => void;
};

/** Photos of both sides of an identity document: uploads them and recognises the portrait side. */
export function useIdPhotos({ user, onUpdateAttachment, onUpdateUserInfo }: Options) {
  const { t } = useTranslation('user');
  const { isOnTop } = useStack();
  const { ToastFail, showLoading, hideLoading } = useToast();
  const { handleNetCardIdentityCardFace } = useNNIAuth();
  const [errors, setErrors] = useState<Partial<Record<Side, string>>>({});
  /** Local file of the uploaded portrait side, kept for recognition. */
  const portrait = useRef<LocalFile>(undefined);

  const keepPortrait = (file?: LocalFile) => {
    if (portrait.current) void files.remove(portrait.current.uri);
    portrait.current = file;
  };
  useEffect(() => () => keepPortrait(), []);

  const isOpen = useStillThere();
  /** Uploads the photo of a side. Resolves to true on success. */
  const handleFileProcessing = async (file: LocalFile, side: Side) => {
    if (!isOpen()) {
      await files.remove(file.uri);
      return false;
    }
    showLoading(t('common:loading.uploading'));
    const [error, path] = await uploadFile(file);
    hideLoading();
    // recognition must use the photo that is stored on the server
    if (!error && side === 1 && isOpen()) keepPortrait(file);
    else void files.remove(file.uri);
    if (error) return false;
    onUpdateAttachment(side, path);
    setErrors(old => ({ ...old, [side]: undefined }));
    return true;
  };

  /** Uploads a photo from the library. Resolves to true on success. */
  const pick = async (side: Side) => {
    const photo = await pickCardPhoto();
    if (!photo) return false;
    if (photo.originalSize <= MAX_PHOTO_BYTES) return handleFileProcessing(photo.file, side);
    ToastFail('文件大小不能超过 10MB');
    await files.remove(photo.file.uri);
    return false;
  };

  /** Marks the sides without a photo. True if there are none. */
  const validate = () => {
    const missing = ([1, 2] as const).filter(side => !photoOf(user, side));
    const text = t('startingAuth.tips.uploadPhotos');
    setErrors(Object.fromEntries(missing.map(side => [side, text])));
    return missing.length === 0;
  };

  /** Users with a bound network identity must prove that the document is theirs. */
  const isOwner = async () => {
    if (!(await ask('common:title.tips', 'login:nnia.authConfirmTips'))) return false;
    let verdict: boolean | undefined;
    await handleNetCardIdentityCardFace(answer => (verdict = answer));
    if (verdict === false) ToastFail('身份验证失败');
    return verdict === true;
  };

  const confirm = ({ name, sex, id, birth, address }: IdCardReading) => {
    const facts: Facts = [
      [t('startingAuth.form.name'), name],
      [t('startingAuth.form.gender'), sex],
      [t('startingAuth.form.idNumber'), id],
      [t('startingAuth.form.birthday'), birth],
      [t('startingAuth.form.address'), address],
    ];
    return ask('user:startingAuth.form.idCardTitle', <CardFacts facts={facts} />);
  };

  /** Recognises the portrait side and asks the user to confirm the data. True if the wizard may continue. */
  const processOCR = async () => {
    if (!portrait.current) return true;
    showLoading(t('startingAuth.loading.identifying'));
    const [[error, reading], [statusError, isBound]] = await Promise.all([
      idCardOCR(portrait.current),
      netCardCheckBindStatus(),
    ]);
    hideLoading();
    // a failed request says nothing about the photo or the network identity
    if (!isOnTop() || statusError || (error && isUnanswered(error))) return false;
    if (!reading?.id) {
      setErrors({ 1: t('startingAuth.tips.uploadCorrectIDPhoto') });
      showRecognitionFailed();
      return false;
    }
    if (!(await confirm(reading)) || (isBound && !(await isOwner()))) return false;
    onUpdateUserInfo(readIdCard(reading));
    return true;
  };

  return { errors, pick, handleFileProcessing, validate, processOCR };
}
