import { requireOptionalNativeModule } from 'expo';
import {
  ImageManipulator,
  SaveFormat,
  type ImageRef,
  type ImageResult,
} from 'expo-image-manipulator';
import { system } from './system';
import type { PhotoEdit } from './types';

/** Only Android has it; its source is in modules/opaque-photo. */
const opaquePhoto = requireOptionalNativeModule<{
  /** With a quality from 0 to 100. */
  save(photo: ImageRef, quality: number): Promise<ImageResult>;
}>('OpaquePhoto');

/** Cuts, scales and compresses a photo into a JPEG file of its own, in which a transparent ground is white. */
export const editPhoto = async (uri: string, { region, size, quality = 1 }: PhotoEdit) => {
  const photo = ImageManipulator.manipulate(uri);
  if (region) {
    const { x, y, width, height } = region;
    photo.crop({ originX: x, originY: y, width, height });
  }
  if (size) photo.resize(size);
  // iPhones take white by themselves; a browser is told here, and Android when the photo is written
  if (size && system.simulated) {
    photo.extent({ ...size, originX: 0, originY: 0, backgroundColor: '#FFFFFF' });
  }
  const drawn = await photo.renderAsync();
  try {
    if (opaquePhoto) return await opaquePhoto.save(drawn, Math.round(quality * 100));
    return await drawn.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  } finally {
    // each holds all pixels of the photo
    drawn.release();
    photo.release();
  }
};
