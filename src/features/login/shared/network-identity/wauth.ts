import { isProd } from '@/core/environments';
import { settings } from '@/core/settings';
import { randomBytes } from '@/device/random';
import { system } from '@/device/system';
import type { WAuthParameters } from '@/device/types/identity';
import { requestNativeAuth } from './request-native-auth';

const { organisationId, appIds } = settings.networkIdentity;

/** Link by which the service's app returns to this one. */
const RETURN_LINK = isProd
  ? `${settings.hosts.prod.admin}/openApp/`
  : `${settings.hosts.qvstage.admin}/openApp`;

/** National network-identity service. */
class WAuthService {
  readonly requestNativeAuth = requestNativeAuth;

  /** Serial number of a request, which ties the proof to it: 32 random digits. */
  generateBizSeq() {
    let digits = '';
    while (digits.length < 32) {
      // bytes from 250 on would make small digits more likely
      for (const byte of randomBytes(32)) if (byte < 250) digits += byte % 10;
    }
    return digits.slice(0, 32);
  }

  /** Requests a proof of the user's identity. `overrides` replace the default parameters. */
  getAuthResult(overrides: Partial<WAuthParameters> = {}) {
    return this.requestNativeAuth({
      orgID: organisationId,
      appID: appIds[system.os][isProd ? 'prod' : 'test'],
      type: '0',
      bizSeq: this.generateBizSeq(),
      ...(system.os === 'ios' && { uLink: RETURN_LINK }),
      ...overrides,
    });
  }
}

export const WAuth = new WAuthService();
