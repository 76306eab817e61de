import { viewDocument } from '@react-native-documents/viewer';
import { File } from 'expo-file-system';
import { Linking, Platform } from 'react-native';

/** Opens a local document in the system's viewer, and a web address in the browser. */
export const openDocument = async (uri: string, type: string) => {
  if (/^https?:/.test(uri)) {
    await Linking.openURL(uri);
    return;
  }
  // the app that shows it on Android can only read content URIs
  const address = Platform.OS === 'android' ? new File(uri).contentUri : uri;
  await viewDocument({ uri: address, mimeType: type });
};
