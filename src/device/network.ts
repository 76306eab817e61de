import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import type { Network, NetworkState } from './types';

const read = (state: NetInfoState): NetworkState => ({
  isConnected: state.isConnected ?? false,
  isReachable: state.isInternetReachable,
});

export const network: Network = {
  current: async () => read(await NetInfo.fetch()),
  subscribe: listener => NetInfo.addEventListener(state => listener(read(state))),
};
