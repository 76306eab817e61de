import { request } from '@/core/request/request';

/** Where an upload may go, and the short-lived credentials for it. They stay in memory. */
export type OssUploadConfig = {
  /** An object key or a full address that the server has chosen. */
  uploadUrl?: string;
  dir?: string;
  endpoint?: string;
  region: string;
  bucket: string;
  stsToken: {
    accessKeyId: string;
    accessKeySecret: string;
    securityToken: string;
    /** ISO 8601; without a zone it is UTC. */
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

/** The credentials for a file name; uploads of the same name share one request. */
export const getOssToken = async (fileName: string, fresh: boolean) => {
  const kept = known.get(fileName);
  if (!fresh && kept && isTokenValid(kept)) return kept;

  const shared =
    pending.get(fileName) ?? fetchToken(fileName).finally(() => pending.delete(fileName));
  pending.set(fileName, shared);
  return shared;
};

export const forgetOssToken = (fileName: string) => known.delete(fileName);
