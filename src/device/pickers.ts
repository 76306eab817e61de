import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import type { MediaType, PickedPhoto, Pickers } from './types/files';

const read = (asset: ImagePicker.ImagePickerAsset): PickedPhoto => ({
  uri: asset.uri,
  name: asset.fileName ?? undefined,
  type: asset.mimeType,
  size: asset.fileSize,
  width: asset.width,
  height: asset.height,
});

const picked = ({ assets }: ImagePicker.ImagePickerResult) => (assets ?? []).map(read);

const KINDS: Readonly<Record<MediaType, ImagePicker.MediaType[]>> = {
  photo: ['images'],
  video: ['videos'],
  mixed: ['images', 'videos'],
};

const photos = async (limit = 1, mediaType: MediaType = 'photo') =>
  picked(
    await ImagePicker.launchImageLibraryAsync({
      mediaTypes: KINDS[mediaType],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      videoExportPreset: ImagePicker.VideoExportPreset.HighestQuality,
    }),
  );

/** In the browser the packages open its file chooser. */
export const pickers: Pickers = {
  photos,
  takePhoto: async (mediaType = 'photo') =>
    picked(await ImagePicker.launchCameraAsync({ mediaTypes: KINDS[mediaType], quality: 1 }))[0],
  video: async () => (await photos(1, 'video'))[0],
  document: async type => {
    const { assets } = await DocumentPicker.getDocumentAsync({ type, base64: false });
    const [file] = assets ?? [];
    return file && { uri: file.uri, name: file.name, type: file.mimeType, size: file.size };
  },
};
