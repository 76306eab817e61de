/*
 * Derives an object's key and its URL from the upload configuration. An `uploadUrl` from the
 * server takes precedence in both; otherwise the key is built from the folder, the date, the time
 * and the file name.
 */
import dayjs from 'dayjs';
import { settings } from '@/core/settings';
import type { OssUploadConfig } from './credentials';

const isAddress = (text: string) => /^https?:\/\//i.test(text);
const withoutLeadingSlashes = (text: string) => text.replace(/^\/+/, '');

/** Object key from the server's `uploadUrl`: for a full URL its path. */
const normalizeObjectKey = (uploadUrl: string) => {
  if (!isAddress(uploadUrl)) return withoutLeadingSlashes(uploadUrl);
  const [, path = ''] = /^https?:\/\/[^/?#]*([^?#]*)/i.exec(uploadUrl) ?? [];
  return withoutLeadingSlashes(decodeURIComponent(path));
};

/** Key of the object in the bucket. */
export const buildObjectKey = ({ uploadUrl, dir }: OssUploadConfig, fileName: string) => {
  if (uploadUrl) return normalizeObjectKey(uploadUrl);
  const safeName = fileName.replace(/[^a-z\d._-]/gi, '-');
  return `${dir || 'upload'}/${dayjs().format('YYYY-MM-DD')}/${Date.now()}-${safeName}`;
};

export const buildObjectUrl = (config: OssUploadConfig, objectKey: string) => {
  const { uploadUrl, endpoint, region, bucket } = config;
  if (uploadUrl && isAddress(uploadUrl)) return uploadUrl;
  const host = (endpoint || `${region}.${settings.objectStorage.domain}`)
    .replace(/^https?:\/\//i, '')
    .replace(/\/+$/, '');
  // An endpoint may already start with the bucket, which must not be added twice.
  const bucketHost = host.startsWith(`${bucket}.`) ? host : `${bucket}.${host}`;
  // Encoding segment by segment keeps the slashes.
  return `https://${bucketHost}/${objectKey.split('/').map(encodeURIComponent).join('/')}`;
};
