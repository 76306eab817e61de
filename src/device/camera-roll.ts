import { Asset } from 'expo-media-library';
import { PermissionsAndroid, Platform } from 'react-native';

const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;

/** Up to Android 10 the package writes into the shared storage. The right to read that is not enough. */
const needsWriting = Platform.OS === 'android' && Platform.Version <= 29;

/** Puts a picture file into the photo library. The right to use that is asked for before. */
export const savePicture = async (uri: string) => {
  if (needsWriting) await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE);
  await Asset.create(uri);
};
