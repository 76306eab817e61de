import type { Network, NetworkState } from './types';

const read = (): NetworkState => ({
  isConnected: window.navigator.onLine,
  isReachable: window.navigator.onLine ? true : null,
  type: window.navigator.onLine ? 'wifi' : 'none',
});

export const network: Network = {
  current: async () => read(),
  subscribe: listener => {
    const tell = () => listener(read());
    const first = setTimeout(tell);
    window.addEventListener('online', tell);
    window.addEventListener('offline', tell);
    return () => {
      clearTimeout(first);
      window.removeEventListener('online', tell);
      window.removeEventListener('offline', tell);
    };
  },
};
