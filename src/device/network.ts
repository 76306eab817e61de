import NetInfo, { type NetInfoState } from '@react-native-community/netinfo';
import Constants from 'expo-constants';
import { Platform } from 'react-native';
import type { Network, NetworkState } from './types/system';

// The default test requests a host that is blocked in some countries, where phones would count as
// offline.
NetInfo.configure({
  reachabilityUrl: Constants.expoConfig?.extra?.settings.fileHost,
  reachabilityTest: async () => true,
});

/** Android always reports the result of its own test, which has the same problem. */
const isReachable = ({ isInternetReachable }: NetInfoState) =>
  Platform.OS === 'android' && !isInternetReachable ? null : isInternetReachable;

const read = (state: NetInfoState): NetworkState => ({
  isConnected: state.isConnected ?? false,
  isReachable: isReachable(state),
  type: state.type,
});

export const network: Network = {
  current: async () => read(await NetInfo.fetch()),
  subscribe: listener => NetInfo.addEventListener(state => listener(read(state))),
};
