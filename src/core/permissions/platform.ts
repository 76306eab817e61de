import { system } from '@/device/system';
import type { PermissionName } from '@/device/types/permissions';

export enum PermissionType {
  CAMERA = 'camera',
  MICROPHONE = 'microphone',
  PHOTO_LIBRARY = 'photoLibrary',
  LOCATION_WHEN_IN_USE = 'locationWhenInUse',
}

const NAMES: Readonly<Record<PermissionType, { ios: PermissionName; android: PermissionName }>> = {
  [PermissionType.CAMERA]: { ios: 'CAMERA', android: 'CAMERA' },
  [PermissionType.MICROPHONE]: { ios: 'MICROPHONE', android: 'RECORD_AUDIO' },
  [PermissionType.PHOTO_LIBRARY]: { ios: 'PHOTO_LIBRARY', android: 'READ_EXTERNAL_STORAGE' },
  [PermissionType.LOCATION_WHEN_IN_USE]: {
    ios: 'LOCATION_WHEN_IN_USE',
    android: 'ACCESS_FINE_LOCATION',
  },
};

export const isAndroid = () => system.os === 'android';

/** Major version of Android; 0 on iOS. */
const androidRelease = () => (isAndroid() ? parseInt(system.systemVersion, 10) : 0);

/** Android 13 introduced separate permissions for images and for notifications. */
export const isAndroid13Plus = () => androidRelease() >= 13;

/** Up to Android 9, saving images requires permission to write to the shared storage. */
export const isAndroid9OrOlder = () => isAndroid() && androidRelease() <= 9;

export const getPlatformPermission = (type: PermissionType): PermissionName =>
  type === PermissionType.PHOTO_LIBRARY && isAndroid13Plus()
    ? 'READ_MEDIA_IMAGES'
    : NAMES[type][system.os];
