import { request } from '@/core/request/request';
import { result } from '@/core/request/result';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types';

const UPLOAD_TIME = 50_000;

/** Stores a file. The answer's `msg` is its path for good. */
export const uploadFile = (file: LocalFile) => result(sendFile(file));

const sendFile = async (file: LocalFile) =>
  request.upload<null>('/system/file/upload', await files.formPart(file), { timeout: UPLOAD_TIME });

/** The bytes of a stored file, as they come: what failed may answer with an envelope in their place. */
export const streamDownloadFile = (filePath: string, signal?: AbortSignal) =>
  result(
    request.post<never, unknown>(
      '/system/file/stream',
      { filePath },
      { responseType: 'blob', ignoreError: true, signal },
    ),
  );

/** What the server tells of a file by its name. */
export const previewFile = (fileName: string) =>
  result(request.get('/system/file/preview', { fileName }));

export const downloadFile = (params: Record<string, unknown>) =>
  result(request.get('/system/file/download', params));
