import { useEffect, useRef, useState } from 'react';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useStack } from '@/core/navigation/navigation';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types';
import { useNNIAuth } from '@/features/login/shared/network-identity/use-nnia-auth';
import { useTranslation } from '@/localisation/i18n';
import { uploadFile } from '@/media/files/file-service';
import { idCardOCR, type IdCardReading, type UserCertificateForm } from '../api';
import { CardFacts, type Facts } from '../record/CardFacts';
import { pickCardPhoto, showUnreadable } from '../record/card-photo';
import { photoOf, readIdCard } from '../record/certificate';

const LARGEST_BYTES = 10 * 1024 * 1024;

/** 1 shows the portrait, 2 the emblem. */
export type Side = 1 | 2;

type Options = {
  user: UserCertificateForm;
  onUpdateAttachment: (side: Side, path: string) => void;
  /** Receives what the card says, once the user has confirmed it. */
  onUpdateUserInfo: (read: ReturnType<typeof readIdCard>) => void;
};

/** The two photos of an identity document: they are stored at once, and the portrait side is read. */
export function useIdPhotos({ user, onUpdateAttachment, onUpdateUserInfo }: Options) {
  const { t } = useTranslation('user');
  const { isOnTop } = useStack();
  const { ToastFail, showLoading, hideLoading } = useToast();
  const { isBind, handleNetCardIdentityCardFace } = useNNIAuth({ autoCheckStatus: true });
  const [errors, setErrors] = useState<Partial<Record<Side, string>>>({});
  /** The file behind the stored portrait side. */
  const portrait = useRef<LocalFile>(undefined);

  const keepPortrait = (file?: LocalFile) => {
    if (portrait.current) void files.remove(portrait.current.uri);
    portrait.current = file;
  };
  useEffect(() => () => keepPortrait(), []);

  const isOpen = useStillThere();
  /** Stores the photo of a side. True when that has worked. */
  const handleFileProcessing = async (file: LocalFile, side: Side) => {
    if (!isOpen()) {
      await files.remove(file.uri);
      return false;
    }
    showLoading(t('common:loading.uploading'));
    const [error, path] = await uploadFile(file);
    hideLoading();
    // what is read and what is stored must be the same photo
    if (!error && side === 1 && isOpen()) keepPortrait(file);
    else void files.remove(file.uri);
    if (error) return false;
    onUpdateAttachment(side, path);
    setErrors(old => ({ ...old, [side]: undefined }));
    return true;
  };

  /** Takes the photo of a side from the library. True when it is stored. */
  const pick = async (side: Side) => {
    const photo = await pickCardPhoto();
    if (!photo) return false;
    if (photo.originalSize <= LARGEST_BYTES) return handleFileProcessing(photo.file, side);
    ToastFail('文件大小不能超过 10MB');
    await files.remove(photo.file.uri);
    return false;
  };

  /** Marks the sides without a photo. */
  const validate = () => {
    const missing = ([1, 2] as const).filter(side => !photoOf(user, side));
    const text = t('startingAuth.tips.uploadPhotos');
    setErrors(Object.fromEntries(missing.map(side => [side, text])));
    return missing.length === 0;
  };

  /** Whoever has a network identity shows that the document is theirs. */
  const isOwner = async () => {
    if (!isBind) return true;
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

  /** Reads the portrait side. True when the user may go on. */
  const processOCR = async () => {
    if (!portrait.current) return true;
    showLoading(t('startingAuth.loading.identifying'));
    const [, reading] = await idCardOCR(portrait.current);
    hideLoading();
    if (!isOnTop()) return false;
    if (!reading?.id) {
      setErrors({ 1: t('startingAuth.tips.uploadCorrectIDPhoto') });
      showUnreadable();
      return false;
    }
    if (!(await confirm(reading)) || !(await isOwner())) return false;
    onUpdateUserInfo(readIdCard(reading));
    return true;
  };

  return { errors, pick, handleFileProcessing, validate, processOCR };
}
