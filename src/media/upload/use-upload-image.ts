import { useState } from 'react';
import { log } from '@/core/log';
import { useToast } from '@/core/overlays/use-toast';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types';
import { useTranslation } from '@/localisation/i18n';
import { uploadFile } from '@/media/files/file-service';
import { uploadImageToOss } from './oss/upload';
import { pickPhoto, type PhotoOptions } from './pick-photo';
import { sizeProblem } from './sizes';

export type ImagePickerOptions = PhotoOptions & {
  /** Largest size in megabytes; 0 lets every size pass. */
  maxSize?: number;
  /** The file service, or the object storage. */
  storage?: 'minio' | 'oss';
  /** Called with the stored path, or with the address in the object storage. */
  success?: (path: string) => void;
};

const MAX_SIZE = 10;

const pick = async (options: ImagePickerOptions) => {
  try {
    return await pickPhoto(options);
  } catch (error) {
    log('No photo could be picked', error);
    return undefined;
  }
};

const store = async (file: LocalFile, storage: ImagePickerOptions['storage']) => {
  if (storage === 'oss') return (await uploadImageToOss(file)).url;
  const [error, path] = await uploadFile(file);
  if (error) throw error;
  return path;
};

/** Lets the user choose a photo and stores it. */
export function useUploadImage(onUploaded?: (path: string) => void) {
  const { t } = useTranslation();
  const { showLoading, hideLoading, ToastFail } = useToast();
  const [loading, setLoading] = useState(false);
  const [minioUrl, setMinioUrl] = useState('');

  const upload = async (file: LocalFile, { storage, success }: ImagePickerOptions) => {
    setLoading(true);
    showLoading(t('loading.uploading'));
    try {
      const path = await store(file, storage);
      setMinioUrl(path);
      onUploaded?.(path);
      success?.(path);
    } catch (error) {
      log('A photo could not be uploaded', error);
      ToastFail('图片上传失败，请稍后重试');
    } finally {
      setLoading(false);
      hideLoading();
    }
  };

  const run = async (options: ImagePickerOptions) => {
    const { maxSize = MAX_SIZE } = options;
    const photo = await pick(options);
    if (!photo) return hideLoading();
    const problem = maxSize && sizeProblem(photo.knownSize, maxSize);
    if (problem) ToastFail(problem);
    else await upload(photo.file, options);
    await files.remove(photo.file.uri);
  };

  /** Returns at once. Toasts tell of failures. */
  const imagePicker = (options: ImagePickerOptions = {}) => {
    void run(options);
  };
  return { loading, minioUrl, imagePicker };
}
