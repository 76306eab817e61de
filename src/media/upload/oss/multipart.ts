/*
 * Starts a multipart upload, sends slices of the file with several workers, and finishes with a
 * list of the parts' ETags. The workers share the counters, tags and failures declared in
 * `multipartUpload`. Once there is an upload ID, an error in a part or in the final request leads
 * to a DELETE request, and the first error is thrown.
 */
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types/files';
import { assertNotAborted, sendOssRequest, type StoredObject } from './store';

export type UploadOptions = {
  /** Called with the progress, from 0 to 1. */
  onProgress?: (progress: number) => void;
  signal?: AbortSignal;
  /** Size of each part in bytes. */
  partSize?: number;
  /** Number of parts uploaded at the same time. */
  parallel?: number;
  /** File size in bytes from which a file is uploaded in parts. */
  simpleUploadLimit?: number;
};

/**
 * `name` must be in lower case, as only the keys are converted.
 */
const headerOf = (headers: Readonly<Record<string, string>>, name: string) =>
  Object.entries(headers).find(([key]) => key.toLowerCase() === name)?.[1];

/** Uploads a large file in parallel parts. If one fails, the upload is aborted and all parts are deleted. */
export const multipartUpload = async (
  object: StoredObject,
  file: LocalFile,
  { onProgress, signal, partSize = 1024 * 1024, parallel = 4 }: UploadOptions,
) => {
  const { text } = await sendOssRequest(object, { method: 'POST', query: '?uploads', signal });
  const [, uploadId] = /<UploadId>([^<]+)/.exec(text) ?? [];
  if (!uploadId) throw new Error('OSS Multipart 初始化失败：缺少 UploadId');

  const query = `uploadId=${encodeURIComponent(uploadId)}`;
  // 25 bytes in parts of 10 make 3 parts, the last with 5 bytes.
  const count = Math.ceil(file.size / partSize);
  const begun = Date.now();
  const tags = new Map<number, string>();
  // Errors are collected rather than thrown, so that `Promise.all` waits for the parts still being
  // sent before the upload is aborted.
  const failures: unknown[] = [];
  let taken = 0;
  let sent = 0;

  const uploadPart = async (number: number) => {
    assertNotAborted(signal);
    const start = (number - 1) * partSize;
    const end = Math.min(start + partSize, file.size);
    const part = await files.slice(file.uri, start, end, `oss-part-${begun}-${number}`);
    try {
      const { headers } = await sendOssRequest(object, {
        method: 'PUT',
        query: `?partNumber=${number}&${query}`,
        contentType: file.type,
        file: part,
        signal,
      });
      const tag = headerOf(headers, 'etag');
      if (!tag) throw new Error(`OSS Part ${number} 上传成功但缺少 ETag`);
      tags.set(number, tag);
    } finally {
      await files.remove(part);
    }
    sent += end - start;
    onProgress?.(sent / file.size);
  };

  const takeParts = async () => {
    // There is no `await` between this check and the increment, so two workers can't take the same
    // number.
    while (taken < count && !failures.length) {
      taken += 1;
      await uploadPart(taken).catch(failure => failures.push(failure));
    }
  };

  const complete = () => {
    // Parts may finish in a different order, so the list is built by number and not from the order
    // in `tags`.
    const parts = Array.from({ length: count }, (_, place) => {
      const number = place + 1;
      return `<Part><PartNumber>${number}</PartNumber><ETag>${tags.get(number)}</ETag></Part>`;
    });
    return sendOssRequest(object, {
      method: 'POST',
      query: `?${query}`,
      contentType: 'application/xml',
      text: `<CompleteMultipartUpload>${parts.join('')}</CompleteMultipartUpload>`,
      signal,
    });
  };

  await Promise.all(Array.from({ length: Math.max(1, Math.min(parallel, count)) }, takeParts));
  if (!failures.length) await complete().catch(failure => failures.push(failure));
  if (failures.length) {
    // Sent without the signal, since an aborted one would stop this request too. Its own failure
    // is ignored in favour of the original error.
    await sendOssRequest(object, { method: 'DELETE', query: `?${query}` }).catch(() => {});
    throw failures[0];
  }
  onProgress?.(1);
};
