import { hmac } from '@noble/hashes/hmac.js';
import { sha1 } from '@noble/hashes/legacy.js';
import { utf8ToBytes } from '@noble/hashes/utils.js';
import { files } from '@/device/files';
import type { HttpAnswer } from '@/device/types/files';
import type { OssUploadConfig } from './credentials';

/** Object in the storage, with the credentials to write it. */
export type StoredObject = { config: OssUploadConfig; key: string; url: string };

type Call = {
  method: 'PUT' | 'POST' | 'DELETE';
  contentType?: string;
  /** Query string, starting with "?". It is part of the signature. */
  query?: string;
  text?: string;
  /** URI of a local file to send as the body. */
  file?: string;
  signal?: AbortSignal;
};

/** Error response of the object storage. */
class OssUploadError extends Error {
  constructor(
    readonly status: number,
    readonly responseText: string,
  ) {
    super(`OSS 图片上传失败（HTTP ${status}）`);
  }
}

const REFUSED_CREDENTIALS =
  /SecurityTokenExpired|InvalidSecurityToken|SignatureDoesNotMatch|InvalidAccessKeyId/i;

/** Whether the storage rejected the credentials, so that a retry with new ones may succeed. */
export const isTokenError = (error: unknown): error is OssUploadError =>
  error instanceof OssUploadError &&
  ([401, 403].includes(error.status) || REFUSED_CREDENTIALS.test(error.responseText));

export const assertNotAborted = (signal: AbortSignal | undefined) => {
  if (signal?.aborted) {
    throw Object.assign(new Error('OSS 图片上传已取消'), { name: 'AbortError' });
  }
};

export const createAuthorization = (
  { config, key }: Pick<StoredObject, 'config' | 'key'>,
  { method, contentType = '', query = '' }: Call,
  date: string,
) => {
  const { accessKeyId, accessKeySecret, securityToken } = config.stsToken;
  const signed = [
    method,
    '',
    contentType,
    date,
    `x-oss-security-token:${securityToken}`,
    `/${config.bucket}/${key}${query}`,
  ].join('\n');
  const signature = hmac(sha1, utf8ToBytes(accessKeySecret), utf8ToBytes(signed));
  return `OSS ${accessKeyId}:${btoa(String.fromCharCode(...signature))}`;
};

/** On iOS, `fetch` itself would wait forever. */
const TIMEOUT_MS = 60_000;

const send = async (url: string, { method, text, file }: Call, headers: Record<string, string>) => {
  if (file) return files.put(file, url, headers);
  const response = await fetch(url, {
    method,
    headers,
    body: text,
    signal: AbortSignal.timeout(TIMEOUT_MS),
  });
  return {
    status: response.status,
    text: await response.text(),
    headers: Object.fromEntries(response.headers),
  };
};

/** Sends a signed request to the object storage. Throws if it fails. */
export const sendOssRequest = async (object: StoredObject, call: Call): Promise<HttpAnswer> => {
  assertNotAborted(call.signal);
  const date = new Date().toUTCString();
  const response = await send(`${object.url}${call.query ?? ''}`, call, {
    Authorization: createAuthorization(object, call, date),
    ...(call.contentType && { 'Content-Type': call.contentType }),
    Date: date,
    'x-oss-security-token': object.config.stsToken.securityToken,
  });
  if (response.status < 200 || response.status > 299) {
    throw new OssUploadError(response.status, response.text);
  }
  assertNotAborted(call.signal);
  return response;
};
