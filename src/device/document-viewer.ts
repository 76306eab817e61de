import { viewDocument } from '@react-native-documents/viewer';
import { File } from 'expo-file-system';
import { Linking, Platform } from 'react-native';

/** Shows a document in the system's own viewer; one on the web goes to the app that opens such links. */
export const openDocument = async (uri: string, type: string) => {
  if (/^https?:/.test(uri)) {
    await Linking.openURL(uri);
    return;
  }
  // on Android another app shows it, which may read only what it is given
  const address = Platform.OS === 'android' ? new File(uri).contentUri : uri;
  await viewDocument({ uri: address, mimeType: type });
};
