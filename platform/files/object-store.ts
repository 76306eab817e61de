import { createHmac, randomUUID } from 'node:crypto';
import type { OssUploadConfig } from '@/media/upload/oss/credentials';
import { HOUR_MS } from '../base/durations';
import type { Clock } from '../base/clock';

const BUCKET = 'varnel-local';

type Credentials = OssUploadConfig['stsToken'];

/** Properties of a signed request. */
type SignedRequest = {
  method: string;
  contentType: string;
  /** Object key with the query string. */
  resource: string;
  securityToken: string;
  authorization: string;
  /** Missing in browsers, where apps cannot set this header. */
  date?: string;
};

/** Multipart upload, with its parts by number. */
type Upload = { type: string; parts: Map<number, Uint8Array> };

/** Possible dates of a signature without a Date header: every second around the current time. */
const datesAround = (time: number) =>
  Array.from({ length: 60 }, (_, seconds) => new Date(time - (seconds - 5) * 1000).toUTCString());

/** Object storage for direct uploads from the app, with temporary credentials. */
export class ObjectStore {
  private readonly issued = new Map<string, Credentials>();
  private readonly uploads = new Map<string, Upload>();

  constructor(private readonly clock: Clock) {}

  /** Issues temporary credentials for uploading one object. */
  issueCredentials(uploadUrl: string): OssUploadConfig {
    const stsToken: Credentials = {
      accessKeyId: `STS.${randomUUID()}`,
      accessKeySecret: randomUUID(),
      securityToken: randomUUID(),
      expiration: new Date(this.clock.now() + HOUR_MS).toISOString().slice(0, 19),
    };
    this.issued.set(stsToken.accessKeyId, stsToken);
    return { uploadUrl, region: 'local', bucket: BUCKET, stsToken };
  }

  /** Verifies the signature of a request. Returns the name of the error, if any. */
  findError({ authorization, securityToken, date, ...request }: SignedRequest) {
    const [, keyId = '', signature] = /^OSS (.+):(.+)$/.exec(authorization) ?? [];
    const credentials = this.issued.get(keyId);
    if (!credentials) return 'InvalidAccessKeyId';
    if (credentials.securityToken !== securityToken) return 'InvalidSecurityToken';
    if (Date.parse(`${credentials.expiration}Z`) < this.clock.now()) return 'SecurityTokenExpired';
    const sign = (signedAt: string) =>
      createHmac('sha1', credentials.accessKeySecret)
        .update(
          [
            request.method,
            '',
            request.contentType,
            signedAt,
            `x-oss-security-token:${securityToken}`,
            `/${BUCKET}/${request.resource}`,
          ].join('\n'),
        )
        .digest('base64');
    const dates = date ? [date] : datesAround(Date.now());
    return dates.some(signedAt => sign(signedAt) === signature)
      ? undefined
      : 'SignatureDoesNotMatch';
  }

  begin() {
    const id = randomUUID();
    this.uploads.set(id, { type: '', parts: new Map() });
    return id;
  }

  upload(uploadId: string) {
    return this.uploads.get(uploadId);
  }

  end(uploadId: string) {
    this.uploads.delete(uploadId);
  }
}
