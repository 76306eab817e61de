import { isProd } from '@/core/environments';
import { settings } from '@/core/settings';
import { randomBytes } from '@/device/random';
import { system } from '@/device/system';
import type { WAuthParameters } from '@/device/types';
import { requestNativeAuth } from './request-native-auth';

const { organisationId, appIds } = settings.networkIdentity;

/** The link on which the service's app comes back. */
const RETURN_LINK = isProd
  ? `${settings.hosts.prod.admin}/openApp/`
  : `${settings.hosts.qvstage.admin}/openApp`;

/** The national network-identity service. */
class WAuthService {
  readonly requestNativeAuth = requestNativeAuth;

  /** The serial number of one request: 32 random digits. It ties the proof to the request. */
  generateBizSeq() {
    let digits = '';
    while (digits.length < 32) {
      // the last bytes would favour the small digits
      for (const byte of randomBytes(32)) if (byte < 250) digits += byte % 10;
    }
    return digits.slice(0, 32);
  }

  /** Asks the service who the person at the phone is. What is given wins over what the app sends by itself. */
  getAuthResult(given: Partial<WAuthParameters> = {}) {
    return this.requestNativeAuth({
      orgID: organisationId,
      appID: appIds[system.os][isProd ? 'prod' : 'test'],
      type: '0',
      bizSeq: this.generateBizSeq(),
      ...(system.os === 'ios' && { uLink: RETURN_LINK }),
      ...given,
    });
  }
}

export const WAuth = new WAuthService();
