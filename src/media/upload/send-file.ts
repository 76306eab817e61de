import { log } from '@/core/log';
import type { useToast } from '@/core/overlays/use-toast';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types';

/** An upload that came to nothing. Its file stays on the device until one of the two is called. */
export type FailedUpload = { file: LocalFile; retry: () => void; discard: () => void };

export type Upload = {
  /** A copy of the app's own, which goes with the end of the upload. */
  file: LocalFile;
  /** Stores the file and tells its path. */
  store: (file: LocalFile) => Promise<string>;
  loadingText: string;
  failureText: string;
  success: (path: string) => void;
  /** Lets the user try again; without it a file that was not stored is forgotten. */
  failed?: (upload: FailedUpload) => void;
};

type Toasts = Pick<ReturnType<typeof useToast>, 'showLoading' | 'hideLoading' | 'ToastFail'>;

/** What a screen does with a file that was stored does not undo the upload. */
const tell = (success: Upload['success'], path: string) => {
  try {
    success(path);
  } catch (problem) {
    log('A screen could not take an uploaded file', problem);
  }
};

/** Stores a file under a loading toast. It never fails: the user is told, and whoever wants to try again. */
export const sendFile = async (upload: Upload, toasts: Toasts): Promise<void> => {
  const { file, store, failed } = upload;
  toasts.showLoading(upload.loadingText);
  try {
    const path = await store(file);
    tell(upload.success, path);
  } catch (problem) {
    log('A file could not be uploaded', problem);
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
