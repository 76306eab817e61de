import { viewDocument } from '@react-native-documents/viewer';
import { Linking } from 'react-native';

/** Shows a document in the system's own viewer; one on the web goes to the app that opens such links. */
export const openDocument = async (uri: string, type: string) => {
  if (/^https?:/.test(uri)) await Linking.openURL(uri);
  else await viewDocument({ uri, mimeType: type });
};
