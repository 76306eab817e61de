import { request } from '@/core/request/request';

/** Target of an upload and its short-lived credentials, which are only kept in memory. */
export type OssUploadConfig = {
  /** Object key or full URL, if the server sets one. */
  uploadUrl?: string;
  dir?: string;
  endpoint?: string;
  region: string;
  bucket: string;
  stsToken: {
    accessKeyId: string;
    accessKeySecret: string;
    securityToken: string;
    /** ISO 8601 time, in UTC if it has no time zone. */
    expiration: string;
  };
};

const known = new Map<string, OssUploadConfig>();
const pending = new Map<string, Promise<OssUploadConfig>>();

const EXPIRY_MARGIN_MS = 60_000;

const parseExpiration = (text: string) => {
  const time = text.trim();
  const zoned = /(z|[+-]\d\d:?\d\d)$/i.test(time);
  return Date.parse(zoned ? time : `${time}Z`);
};

const isTokenValid = (config: OssUploadConfig | undefined) => {
  const { accessKeyId, accessKeySecret, securityToken, expiration } = config?.stsToken ?? {};
  if (!accessKeyId || !accessKeySecret || !securityToken) return false;
  return parseExpiration(expiration ?? '') - Date.now() > EXPIRY_MARGIN_MS;
};

const fetchToken = async (fileName: string) => {
  const { data } = await request.get<OssUploadConfig | undefined>(
    '/system/file/oss-upload-config',
    { fileName },
  );
  if (!data) throw new Error('获取 OSS 上传凭证失败');
  known.set(fileName, data);
  return data;
};

/** Credentials for a file name, from the cache unless `fresh` is set. Parallel calls share one request. */
export const getOssToken = async (fileName: string, fresh: boolean) => {
  const kept = known.get(fileName);
  if (!fresh && kept && isTokenValid(kept)) return kept;

  const shared =
    pending.get(fileName) ?? fetchToken(fileName).finally(() => pending.delete(fileName));
  pending.set(fileName, shared);
  return shared;
};

export const forgetOssToken = (fileName: string) => known.delete(fileName);
