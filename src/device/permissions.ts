import { Camera } from 'expo-camera';
import type { PermissionResponse } from 'expo-modules-core';
import * as Location from 'expo-location';
import * as MediaLibrary from 'expo-media-library';
import { Linking, PermissionsAndroid, Platform, type Permission } from 'react-native';
import type { PermissionName, Permissions, PermissionStatus } from './types/permissions';

type PermissionCalls = Pick<Permissions, 'check' | 'request'>;

/** The package's type only contains the names of older Android versions. */
const androidName = (name: PermissionName) => `android.permission.${name}` as Permission;

const ANDROID_STATUSES: Readonly<Record<string, PermissionStatus>> = {
  granted: 'granted',
  denied: 'denied',
  never_ask_again: 'blocked',
};

const isGranted = (name: PermissionName) => PermissionsAndroid.check(androidName(name));

/** Since Android 14 the user can allow selected photos only, which denies the permission itself. */
const orLimited = async (name: PermissionName, status: PermissionStatus) =>
  name === 'READ_MEDIA_IMAGES' &&
  status !== 'granted' &&
  (await isGranted('READ_MEDIA_VISUAL_USER_SELECTED'))
    ? 'limited'
    : status;

const android: PermissionCalls = {
  check: async name => orLimited(name, (await isGranted(name)) ? 'granted' : 'denied'),
  request: async (names, rationale) => {
    const [first] = names;
    const results: Readonly<Record<string, string>> =
      first && names.length === 1
        ? { [androidName(first)]: await PermissionsAndroid.request(androidName(first), rationale) }
        : await PermissionsAndroid.requestMultiple(names.map(androidName));
    return Promise.all(
      names.map(name =>
        orLimited(name, ANDROID_STATUSES[results[androidName(name)] ?? ''] ?? 'unavailable'),
      ),
    );
  },
};

type IosCalls = readonly [
  check: () => Promise<PermissionResponse>,
  request: () => Promise<PermissionResponse>,
];

const IOS_CALLS: Readonly<Partial<Record<PermissionName, IosCalls>>> = {
  CAMERA: [Camera.getCameraPermissionsAsync, Camera.requestCameraPermissionsAsync],
  MICROPHONE: [Camera.getMicrophonePermissionsAsync, Camera.requestMicrophonePermissionsAsync],
  PHOTO_LIBRARY: [
    () => MediaLibrary.getPermissionsAsync(),
    () => MediaLibrary.requestPermissionsAsync(),
  ],
  PHOTO_LIBRARY_ADD_ONLY: [
    () => MediaLibrary.getPermissionsAsync(true),
    () => MediaLibrary.requestPermissionsAsync(true),
  ],
  LOCATION_WHEN_IN_USE: [
    Location.getForegroundPermissionsAsync,
    Location.requestForegroundPermissionsAsync,
  ],
};

const iosStatus = (response: PermissionResponse & { accessPrivileges?: string }) => {
  if (response.granted) return response.accessPrivileges === 'limited' ? 'limited' : 'granted';
  return response.canAskAgain ? 'denied' : 'blocked';
};

const callIos = async (name: PermissionName, index: 0 | 1): Promise<PermissionStatus> => {
  const calls = IOS_CALLS[name];
  return calls ? iosStatus(await calls[index]()) : 'unavailable';
};

const ios: PermissionCalls = {
  check: name => callIos(name, 0),
  request: async names => {
    const statuses: PermissionStatus[] = [];
    // one after another, as iOS shows one dialog at a time
    for (const name of names) statuses.push(await callIos(name, 1));
    return statuses;
  },
};

export const permissions: Permissions = {
  ...(Platform.OS === 'ios' ? ios : android),
  openSettings: async () => {
    try {
      await Linking.openSettings();
    } catch (error) {
      if (Platform.OS !== 'ios') throw error;
      await Linking.openURL('app-settings:');
    }
  },
};
