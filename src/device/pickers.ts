import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import type { PickedPhoto, Pickers } from './types';

const read = (asset: ImagePicker.ImagePickerAsset): PickedPhoto => ({
  uri: asset.uri,
  name: asset.fileName ?? undefined,
  type: asset.mimeType,
  size: asset.fileSize,
  width: asset.width,
  height: asset.height,
});

const picked = ({ assets }: ImagePicker.ImagePickerResult) => (assets ?? []).map(read);

/** The browser opens its own file chooser. */
export const pickers: Pickers = {
  photos: async (limit = 1) =>
    picked(
      await ImagePicker.launchImageLibraryAsync({
        mediaTypes: ['images'],
        allowsMultipleSelection: limit > 1,
        selectionLimit: limit,
      }),
    ),
  takePhoto: async () =>
    picked(await ImagePicker.launchCameraAsync({ mediaTypes: ['images'], quality: 1 }))[0],
  video: async () =>
    picked(
      await ImagePicker.launchImageLibraryAsync({
        mediaTypes: ['videos'],
        videoExportPreset: ImagePicker.VideoExportPreset.HighestQuality,
      }),
    )[0],
  document: async type => {
    const { assets } = await DocumentPicker.getDocumentAsync({ type, base64: false });
    const [file] = assets ?? [];
    return file && { uri: file.uri, name: file.name, type: file.mimeType, size: file.size };
  },
};
