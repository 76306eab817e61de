/*
 * Stores a local file in the object storage under a key built from its name. Files below the size
 * limit go out as one PUT request, larger ones as a multipart upload. Key and URL are rebuilt for
 * every attempt, since each attempt gets its own configuration.
 */
import { isDev } from '@/core/environments';
import { files } from '@/device/files';
import type { LocalFile } from '@/device/types/files';
import { forgetOssToken, getOssToken, type OssUploadConfig } from './credentials';
import { multipartUpload, type UploadOptions } from './multipart';
import { buildObjectKey, buildObjectUrl } from './object';
import { isTokenError, sendOssRequest, type StoredObject } from './store';

const ATTEMPTS = 3;
const SIMPLE_UPLOAD_LIMIT = 100 * 1024 * 1024;

const upload = async (given: LocalFile, config: OssUploadConfig, options: UploadOptions) => {
  const key = buildObjectKey(config, given.name);
  const object: StoredObject = { config, key, url: buildObjectUrl(config, key) };
  // never send the security token unencrypted
  if (!isDev && !/^https:/i.test(object.url)) throw new Error('OSS 上传地址未加密');

  // A missing or zero size is measured here, because the choice of upload path below depends on
  // it.
  const file = {
    ...given,
    type: given.type || 'application/octet-stream',
    size: given.size || (await files.size(given.uri)),
  };
  const { signal, simpleUploadLimit = SIMPLE_UPLOAD_LIMIT } = options;
  // A file of exactly the limit already takes the multipart path.
  if (file.size < simpleUploadLimit) {
    await sendOssRequest(object, {
      method: 'PUT',
      contentType: file.type,
      file: file.uri,
      signal,
    });
    options.onProgress?.(1);
  } else {
    await multipartUpload(object, file, options);
  }
  return { filePath: key, url: object.url };
};

/**
 * Uploads a file directly to the platform's object storage. If the storage rejects the credentials, the
 * upload is retried with new ones.
 */
export const uploadImageToOss = async (file: LocalFile, options: UploadOptions = {}) => {
  for (let attempt = 1; ; attempt += 1) {
    const config = await getOssToken(file.name, attempt > 1);
    try {
      return await upload(file, config, options);
    } catch (error) {
      if (!isTokenError(error)) throw error;
      forgetOssToken(file.name);
      // Comes after the token is forgotten, so that a token rejected by the third attempt is
      // dropped too.
      if (attempt === ATTEMPTS) throw error;
    }
  }
};
