import type { Network, NetworkState } from './types/system';

const read = (): NetworkState => ({
  isConnected: window.navigator.onLine,
  isReachable: window.navigator.onLine ? true : null,
  type: window.navigator.onLine ? 'wifi' : 'none',
});

export const network: Network = {
  current: async () => read(),
  subscribe: listener => {
    const notify = () => listener(read());
    const first = setTimeout(notify);
    window.addEventListener('online', notify);
    window.addEventListener('offline', notify);
    return () => {
      clearTimeout(first);
      window.removeEventListener('online', notify);
      window.removeEventListener('offline', notify);
    };
  },
};
