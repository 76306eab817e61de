import * as DocumentPicker from 'expo-document-picker';
import * as ImagePicker from 'expo-image-picker';
import { files } from './files';
import type { MediaType, PickedPhoto, Pickers } from './types/files';

const read = (asset: ImagePicker.ImagePickerAsset): PickedPhoto => ({
  uri: asset.uri,
  name: asset.fileName ?? undefined,
  type: asset.mimeType,
  size: asset.fileSize,
  width: asset.width,
  height: asset.height,
});

let cleared: Promise<void> | undefined;

/**
 * Opens the library or the camera. The first call of each run deletes the files of earlier runs: on iOS, the package
 * leaves the original recording of every video behind.
 */
const pick = async (open: () => Promise<ImagePicker.ImagePickerResult>) => {
  await (cleared ??= files.clear('ImagePicker').catch(() => undefined));
  const { assets } = await open();
  return (assets ?? []).map(read);
};

const KINDS: Readonly<Record<MediaType, ImagePicker.MediaType[]>> = {
  photo: ['images'],
  video: ['videos'],
  mixed: ['images', 'videos'],
};

const photos = (limit = 1, mediaType: MediaType = 'photo') =>
  pick(() =>
    ImagePicker.launchImageLibraryAsync({
      mediaTypes: KINDS[mediaType],
      allowsMultipleSelection: limit > 1,
      selectionLimit: limit,
      videoExportPreset: ImagePicker.VideoExportPreset.HighestQuality,
    }),
  );

/** In the browser the packages open its file chooser. */
export const pickers: Pickers = {
  photos,
  takePhoto: async (mediaType = 'photo') => {
    const options = { mediaTypes: KINDS[mediaType], quality: 1 };
    return (await pick(() => ImagePicker.launchCameraAsync(options)))[0];
  },
  video: async () => (await photos(1, 'video'))[0],
  document: async type => {
    const { assets } = await DocumentPicker.getDocumentAsync({ type, base64: false });
    const [file] = assets ?? [];
    return file && { uri: file.uri, name: file.name, type: file.mimeType, size: file.size };
  },
};
