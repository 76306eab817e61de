import { network } from './network';

// the package itself instead of its mock, on an Android phone whose own test fails
jest.mock('@react-native-community/netinfo', () => {
  const { NativeModules, Platform } = jest.requireActual('react-native');
  const state = { type: 'wifi', isConnected: true, isInternetReachable: false };
  const value = { getCurrentState: async () => state, addListener() {}, removeListeners() {} };
  Object.defineProperty(NativeModules, 'RNCNetInfo', { value });
  Platform.OS = 'android';
  return jest.requireActual('@react-native-community/netinfo/lib/commonjs');
});

test('a network may be reachable although the test of Android fails', async () => {
  const state = { type: 'wifi', isConnected: true, isReachable: null };
  await expect(network.current()).resolves.toEqual(state);
});
