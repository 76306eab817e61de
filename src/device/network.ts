import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import Constants from 'expo-constants';
import type { Network, NetworkState } from './types/system';

// The default test requests a host that is blocked in some countries, where phones would count as
// offline.
NetInfo.configure({
  reachabilityUrl: Constants.expoConfig?.extra?.settings.fileHost,
  reachabilityTest: async () => true,
});

const read = (state: NetInfoState): NetworkState => ({
  isConnected: state.isConnected ?? false,
  isReachable: state.isInternetReachable,
  type: state.type,
});

export const network: Network = {
  current: async () => read(await NetInfo.fetch()),
  subscribe: listener => NetInfo.addEventListener(state => listener(read(state))),
};
