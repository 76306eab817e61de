import dayjs from 'dayjs';
import { settings } from '@/core/settings';
import type { OssUploadConfig } from './credentials';

const isAddress = (text: string) => /^https?:\/\//i.test(text);
const withoutLeadingSlashes = (text: string) => text.replace(/^\/+/, '');

/** The key in a server's choice: of a full address its path. */
const normalizeObjectKey = (uploadUrl: string) => {
  if (!isAddress(uploadUrl)) return withoutLeadingSlashes(uploadUrl);
  const [, path = ''] = /^https?:\/\/[^/?#]*([^?#]*)/i.exec(uploadUrl) ?? [];
  return withoutLeadingSlashes(decodeURIComponent(path));
};

/** The name of the object in the bucket. */
export const buildObjectKey = ({ uploadUrl, dir }: OssUploadConfig, fileName: string) => {
  if (uploadUrl) return normalizeObjectKey(uploadUrl);
  const safeName = fileName.replace(/[^a-z\d._-]/gi, '-');
  return `${dir || 'upload'}/${dayjs().format('YYYY-MM-DD')}/${Date.now()}-${safeName}`;
};

/** The address of the object. */
export const buildObjectUrl = (config: OssUploadConfig, objectKey: string) => {
  const { uploadUrl, endpoint, region, bucket } = config;
  if (uploadUrl && isAddress(uploadUrl)) return uploadUrl;
  const host = (endpoint || `${region}.${settings.objectStorage.domain}`)
    .replace(/^https?:\/\//i, '')
    .replace(/\/+$/, '');
  const own = host.startsWith(`${bucket}.`) ? host : `${bucket}.${host}`;
  return `https://${own}/${objectKey.split('/').map(encodeURIComponent).join('/')}`;
};
