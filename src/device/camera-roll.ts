import { Asset } from 'expo-media-library';
import { PermissionsAndroid, Platform } from 'react-native';

const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;

/** The package also requires the write permission on Android 10, although the system does not. */
const needsWritePermission = Platform.OS === 'android' && Platform.Version <= 29;

/** Saves an image file to the photo library. The photo permission must already be granted. */
export const savePicture = async (uri: string) => {
  if (needsWritePermission) await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE);
  await Asset.create(uri);
};
