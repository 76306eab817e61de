import { request } from '@/core/request/request';
import { result, settle, wholeResult } from '@/core/request/result';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types/files';

const UPLOAD_TIMEOUT_MS = 50_000;

/** Uploads a file. Returns its path, which the server sends as `msg`. */
export const uploadFile = (file: LocalFile) =>
  settle<string>(async () => {
    const part = await files.formPart(file);
    const { msg } = await request.upload('/system/file/upload', part, {
      timeout: UPLOAD_TIMEOUT_MS,
    });
    if (!msg) throw new Error('The response contains no path.');
    return [null, msg];
  });

/** Downloads a stored file as a blob. For a failed request, the blob may hold a JSON error instead. */
export const streamDownloadFile = (filePath: string, signal?: AbortSignal) =>
  wholeResult(
    request.post<never, unknown>(
      '/system/file/stream',
      { filePath },
      { responseType: 'blob', ignoreError: true, signal },
    ),
  );

export const previewFile = (fileName: string) =>
  result(request.get('/system/file/preview', { fileName }));

export const downloadFile = (params: Record<string, unknown>) =>
  result(request.get('/system/file/download', params));
