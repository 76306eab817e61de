import { requireOptionalNativeModule } from 'expo';
import {
  ImageManipulator,
  SaveFormat,
  type ImageRef,
  type ImageResult,
} from 'expo-image-manipulator';
import { system } from './system';
import type { PhotoEdit } from './types/files';

/** Android only. Source: modules/opaque-photo */
const opaquePhoto = requireOptionalNativeModule<{
  /** Saves the photo as a JPEG with a quality from 0 to 100. */
  save(photo: ImageRef, quality: number): Promise<ImageResult>;
}>('OpaquePhoto');

/** Crops, scales and compresses a photo into a new JPEG file. Transparent areas become white. */
export const editPhoto = async (uri: string, { region, size, quality = 1 }: PhotoEdit) => {
  const photo = ImageManipulator.manipulate(uri);
  if (region) {
    const { x, y, width, height } = region;
    photo.crop({ originX: x, originY: y, width, height });
  }
  if (size) photo.resize(size);
  // iOS fills transparent areas with white itself, and Android does so in opaquePhoto.save
  if (size && system.simulated) {
    photo.extent({ ...size, originX: 0, originY: 0, backgroundColor: '#FFFFFF' });
  }
  const drawn = await photo.renderAsync();
  try {
    if (opaquePhoto) return await opaquePhoto.save(drawn, Math.round(quality * 100));
    return await drawn.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  } finally {
    // every canvas holds the whole photo in memory
    drawn.release();
    photo.release();
  }
};
