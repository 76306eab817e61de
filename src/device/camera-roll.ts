import { Asset } from 'expo-media-library';
import { PermissionsAndroid, Platform } from 'react-native';

const { WRITE_EXTERNAL_STORAGE } = PermissionsAndroid.PERMISSIONS;

/** The package writes as on older systems there, although Android 10 itself would not ask for the right. */
const isAndroid10 = Platform.OS === 'android' && Platform.Version === 29;

/** Puts a picture file into the photo library. The right to do so is asked for before. */
export const savePicture = async (uri: string) => {
  if (isAndroid10) await PermissionsAndroid.request(WRITE_EXTERNAL_STORAGE);
  await Asset.create(uri);
};
