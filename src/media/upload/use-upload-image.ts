import { useState } from 'react';
import { log } from '@/core/log';
import { useToast } from '@/core/overlays/use-toast';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types/files';
import { useTranslation } from '@/localisation/i18n';
import { uploadFile } from '@/media/files/file-service';
import { uploadImageToOss } from './oss/upload';
import { pickPhoto, type PhotoOptions } from './pick-photo';
import { sendFile, type Upload } from './send-file';
import { sizeProblem } from './sizes';

export type ImagePickerOptions = PhotoOptions & {
  /** Maximum size in megabytes; 0 allows any size. */
  maxSize?: number;
  /** "minio" is the file service, "oss" the object storage. Default: "minio". */
  storage?: 'minio' | 'oss';
  /** Called with the path in the file service, or the URL in the object storage. */
  success?: (path: string) => void;
  failed?: Upload['failed'];
};

const MAX_SIZE = 10;

const pick = async (options: ImagePickerOptions) => {
  try {
    return await pickPhoto(options);
  } catch (error) {
    log('Failed to pick a photo', error);
    return undefined;
  }
};

/** Uploads a file and returns its path or URL. Throws if it fails. */
export const storeFile = async (file: LocalFile, storage?: ImagePickerOptions['storage']) => {
  if (storage === 'oss') return (await uploadImageToOss(file)).url;
  const [error, path] = await uploadFile(file);
  if (error) throw error;
  return path;
};

/** Lets the user pick a photo and uploads it. */
export function useUploadImage(onUploaded?: (path: string) => void) {
  const { t } = useTranslation();
  const toasts = useToast();
  const [loading, setLoading] = useState(false);
  const [minioUrl, setMinioUrl] = useState('');

  const run = async (options: ImagePickerOptions) => {
    const { maxSize = MAX_SIZE, storage, success, failed } = options;
    const photo = await pick(options);
    if (!photo) return toasts.hideLoading();
    const problem = maxSize && sizeProblem(photo.knownSize, maxSize);
    if (problem) {
      toasts.ToastFail(problem);
      return files.remove(photo.file.uri);
    }
    return sendFile(
      {
        file: photo.file,
        store: async file => {
          setLoading(true);
          return storeFile(file, storage).finally(() => setLoading(false));
        },
        loadingText: t('loading.uploading'),
        failureText: '图片上传失败，请稍后重试',
        success: path => {
          setMinioUrl(path);
          onUploaded?.(path);
          success?.(path);
        },
        failed,
      },
      toasts,
    );
  };

  /** Starts an upload without waiting for it. Failures are shown as a toast. */
  const imagePicker = (options: ImagePickerOptions = {}) => {
    void run(options);
  };
  return { loading, minioUrl, imagePicker };
}
