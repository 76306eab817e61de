import { NativeEventEmitter, TurboModuleRegistry, type TurboModule } from 'react-native';
import type { NetworkIdentity } from './types/identity';

type WAuthModule = TurboModule &
  Pick<NetworkIdentity, 'getAuthResult'> & {
    addListener(event: string): void;
    removeListeners(count: number): void;
  };

/** Missing in builds without the service's module, which only registered organisations receive. */
const native = TurboModuleRegistry.get<WAuthModule>('WAuthModule');

export const networkIdentity: NetworkIdentity = {
  getAuthResult: async parameters => {
    if (!native) throw new Error('This build has no module for the network identity');
    return native.getAuthResult(parameters);
  },
  subscribe: listener => {
    if (!native) return () => {};
    const subscription = new NativeEventEmitter(native).addListener('onAuthResult', listener);
    return () => subscription.remove();
  },
};
