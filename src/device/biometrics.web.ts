import { visitOtherApp } from './other-app.web';
import { startSettings } from './start-settings.web';
import type { Biometrics } from './types/identity';

const OUTCOMES = { passed: 'Recognised', refused: 'Not recognised', cancelled: 'Cancel' };

let hasKeys = false;

/**
 * `?simulate.biometrics=` takes "passed", "refused", "locked", or "none" for a phone without a
 * sensor.
 */
const outcome = () => startSettings.simulate.biometrics;

const verify = async () =>
  (await visitOtherApp('biometrics', 'Fingerprint', OUTCOMES)) === 'passed';

export const biometrics: Biometrics = {
  kind: async () => (outcome() === 'none' ? 'none' : 'TouchID'),
  verify,
  createKeys: async () => {
    hasKeys = true;
    return 'simulated-public-key';
  },
  hasKeys: async () => hasKeys,
  deleteKeys: async () => {
    hasKeys = false;
  },
  sign: async payload =>
    hasKeys && (await verify()) ? btoa(encodeURIComponent(payload)) : undefined,
};
