import { Asset } from 'expo-media-library';

/** Puts a picture file into the photo library. The right to do so is asked for before. */
export const savePicture = async (uri: string) => {
  await Asset.create(uri);
};
