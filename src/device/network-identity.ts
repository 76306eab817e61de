import { NativeEventEmitter, TurboModuleRegistry, type TurboModule } from 'react-native';
import type { NetworkIdentity } from './types';

type WAuthModule = TurboModule &
  Pick<NetworkIdentity, 'getAuthResult'> & {
    addListener(event: string): void;
    removeListeners(count: number): void;
  };

/** The service hands its module out to registered organisations only, so a build may lack it. */
const native = TurboModuleRegistry.get<WAuthModule>('WAuthModule');

export const networkIdentity: NetworkIdentity = {
  getAuthResult: async parameters => {
    if (!native) throw new Error('This build holds no module of the network-identity service');
    return native.getAuthResult(parameters);
  },
  subscribe: listener => {
    if (!native) return () => {};
    const subscription = new NativeEventEmitter(native).addListener('onAuthResult', listener);
    return () => subscription.remove();
  },
};
