import { Camera } from 'expo-camera';
import type { PermissionResponse } from 'expo-modules-core';
import * as Location from 'expo-location';
import * as MediaLibrary from 'expo-media-library';
import { Linking, PermissionsAndroid, Platform, type Permission } from 'react-native';
import type { PermissionName, Permissions, PermissionStatus } from './types';

type Service = Pick<Permissions, 'check' | 'request'>;

/** The type knows only the names of older systems. */
const onAndroid = (name: PermissionName) => `android.permission.${name}` as Permission;

const ANDROID_ANSWERS: Readonly<Record<string, PermissionStatus>> = {
  granted: 'granted',
  denied: 'denied',
  never_ask_again: 'blocked',
};

const isGranted = (name: PermissionName) => PermissionsAndroid.check(onAndroid(name));

/** From Android 14 on the user may allow some photos in place of all, which refuses the permission itself. */
const orSomePhotos = async (name: PermissionName, status: PermissionStatus) =>
  name === 'READ_MEDIA_IMAGES' &&
  status !== 'granted' &&
  (await isGranted('READ_MEDIA_VISUAL_USER_SELECTED'))
    ? 'limited'
    : status;

const android: Service = {
  check: async name => orSomePhotos(name, (await isGranted(name)) ? 'granted' : 'denied'),
  request: async (names, rationale) => {
    const [first] = names;
    const answers: Readonly<Record<string, string>> =
      first && names.length === 1
        ? { [onAndroid(first)]: await PermissionsAndroid.request(onAndroid(first), rationale) }
        : await PermissionsAndroid.requestMultiple(names.map(onAndroid));
    return Promise.all(
      names.map(name =>
        orSomePhotos(name, ANDROID_ANSWERS[answers[onAndroid(name)] ?? ''] ?? 'unavailable'),
      ),
    );
  },
};

type Asking = readonly [
  check: () => Promise<PermissionResponse>,
  request: () => Promise<PermissionResponse>,
];

const ON_IOS: Readonly<Partial<Record<PermissionName, Asking>>> = {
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

const iosAnswer = (answer: PermissionResponse & { accessPrivileges?: string }) => {
  if (answer.granted) return answer.accessPrivileges === 'limited' ? 'limited' : 'granted';
  return answer.canAskAgain ? 'denied' : 'blocked';
};

const ask = async (name: PermissionName, place: 0 | 1): Promise<PermissionStatus> => {
  const asking = ON_IOS[name];
  return asking ? iosAnswer(await asking[place]()) : 'unavailable';
};

const ios: Service = {
  check: name => ask(name, 0),
  request: async names => {
    const answers: PermissionStatus[] = [];
    // iOS shows one question at a time
    for (const name of names) answers.push(await ask(name, 1));
    return answers;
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
