import { log } from '@/core/log';
import type { useToast } from '@/core/overlays/use-toast';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types/files';

/** Failed upload. Its file stays on the device until `retry` or `discard` is called. */
export type FailedUpload = { file: LocalFile; retry: () => void; discard: () => void };

export type Upload = {
  /** Temporary file, which is deleted after the upload. */
  file: LocalFile;
  /** Uploads the file. Resolves to its path or URL. */
  store: (file: LocalFile) => Promise<string>;
  loadingText: string;
  failureText: string;
  success: (path: string) => void;
  /** Receives a failed upload, to offer a retry. Without this callback, the file is deleted. */
  failed?: (upload: FailedUpload) => void;
};

type Toasts = Pick<ReturnType<typeof useToast>, 'showLoading' | 'hideLoading' | 'ToastFail'>;

/** Calls `success`. If it throws, the upload still counts as successful. */
const notify = (success: Upload['success'], path: string) => {
  try {
    success(path);
  } catch (problem) {
    log('Callback for an uploaded file failed', problem);
  }
};

/** Uploads a file behind a loading toast. Never rejects: failures are shown as a toast and passed to `failed`. */
export const sendFile = async (upload: Upload, toasts: Toasts): Promise<void> => {
  const { file, store, failed } = upload;
  toasts.showLoading(upload.loadingText);
  try {
    const path = await store(file);
    notify(upload.success, path);
  } catch (problem) {
    log('Failed to upload a file', problem);
    toasts.ToastFail(upload.failureText);
    if (failed) {
      return failed({
        file,
        retry: () => void sendFile(upload, toasts),
        discard: () => void files.remove(file.uri),
      });
    }
  } finally {
    toasts.hideLoading();
  }
  await files.remove(file.uri);
};
