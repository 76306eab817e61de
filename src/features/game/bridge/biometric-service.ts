import { biometrics } from '@/device/biometrics';
import type { BiometryKind } from '@/device/types/identity';

type Support =
  { available: true; biometryType: BiometryKind | 'Unknown' } | { available: false; error: string };

const KINDS: readonly BiometryKind[] = ['TouchID', 'FaceID', 'Biometrics'];

/** Reported if the device has no sensor or no enrolled biometrics. */
export const NO_BIOMETRICS = 'Biometrics not available';

const CANCEL = '取消';

const attempt = async <Outcome>(problem: string, action: () => Promise<Outcome>) => {
  try {
    return await action();
  } catch (error) {
    console.warn(problem, error);
    return undefined;
  }
};

/** Biometric verification on the device, without a server. None of the methods throws. */
export const BiometricService = {
  checkSupport: async (): Promise<Support> => {
    try {
      const kind = await biometrics.kind();
      if (kind === 'none') return { available: false, error: NO_BIOMETRICS };
      return { available: true, biometryType: BiometricService.getBiometryTypeName(kind) };
    } catch (error) {
      const reason = error instanceof Error ? error.message : '';
      return { available: false, error: reason || 'Unknown error' };
    }
  },

  getBiometryTypeName: (kind: string) => KINDS.find(known => known === kind) ?? 'Unknown',

  simpleVerify: async (promptMessage = '请验证身份') =>
    (await attempt('Biometric verification failed', () =>
      biometrics.verify(promptMessage, CANCEL),
    )) === true,

  /** Resolves to the public key. */
  createKeys: () => attempt('Failed to create biometric keys', biometrics.createKeys),

  keyExists: async () => (await attempt('No biometric keys', biometrics.hasKeys)) === true,

  deleteKeys: async () =>
    (await attempt('Failed to delete biometric keys', async () => {
      await biometrics.deleteKeys();
      return true;
    })) === true,

  signPayload: (payload: string, promptMessage = '请验证以确认') =>
    attempt('Biometric signature failed', () => biometrics.sign(payload, promptMessage)),
};
