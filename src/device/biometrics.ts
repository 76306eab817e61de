import * as LocalAuthentication from 'expo-local-authentication';
import * as SecureStore from 'expo-secure-store';
import { pki, util } from 'node-forge';
import { randomBytes } from './random';
import { system } from './system';
import type { Biometrics, BiometryKind } from './types/identity';

const SEED_KEY = 'biometric-key';
const EXISTS_KEY = 'biometric-key-exists';

const { AuthenticationType } = LocalAuthentication;

const toBinary = (bytes: Uint8Array) => String.fromCharCode(...bytes);

const keyPairFrom = (seed: string) => pki.ed25519.generateKeyPair({ seed: util.decode64(seed) });

const kindOf = (types: readonly LocalAuthentication.AuthenticationType[]): BiometryKind => {
  if (system.os !== 'ios') return 'Biometrics';
  return types.includes(AuthenticationType.FACIAL_RECOGNITION) ? 'FaceID' : 'TouchID';
};

export const biometrics: Biometrics = {
  kind: async () => {
    const [hasSensor, isEnrolled, types] = await Promise.all([
      LocalAuthentication.hasHardwareAsync(),
      LocalAuthentication.isEnrolledAsync(),
      LocalAuthentication.supportedAuthenticationTypesAsync(),
    ]);
    // without the Face ID permission, iOS reports no sensor, but still the type of the sensor:
    // return that type, although verification will fail
    const isForbidden = system.os === 'ios' && !hasSensor && types.length > 0;
    return isEnrolled || isForbidden ? kindOf(types) : 'none';
  },
  verify: async (promptMessage, cancelLabel) => {
    const { success } = await LocalAuthentication.authenticateAsync({
      promptMessage,
      cancelLabel,
      // no fallback to the phone's passcode
      disableDeviceFallback: true,
    });
    return success;
  },
  createKeys: async () => {
    const seed = util.encode64(toBinary(randomBytes(32)));
    await SecureStore.setItemAsync(SEED_KEY, seed, { requireAuthentication: true });
    await SecureStore.setItemAsync(EXISTS_KEY, '1');
    return util.encode64(toBinary(keyPairFrom(seed).publicKey as Uint8Array));
  },
  hasKeys: async () => (await SecureStore.getItemAsync(EXISTS_KEY)) === '1',
  deleteKeys: async () => {
    await SecureStore.deleteItemAsync(SEED_KEY);
    await SecureStore.deleteItemAsync(EXISTS_KEY);
  },
  sign: async (payload, authenticationPrompt) => {
    const options = { requireAuthentication: true, authenticationPrompt };
    const seed = await SecureStore.getItemAsync(SEED_KEY, options);
    if (!seed) return undefined;
    const { privateKey } = keyPairFrom(seed);
    // phones lack Buffer, without which the package would only sign Latin letters correctly
    const message = util.encodeUtf8(payload);
    const signature = pki.ed25519.sign({ message, encoding: 'binary', privateKey });
    return util.encode64(toBinary(signature as Uint8Array));
  },
};
