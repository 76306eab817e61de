import { ImageManipulator, SaveFormat } from 'expo-image-manipulator';
import { system } from './system';
import type { PhotoEdit } from './types';

/** Cuts, scales and compresses a photo into a JPEG file of its own. */
export const editPhoto = async (uri: string, { region, size, quality = 1 }: PhotoEdit) => {
  const photo = ImageManipulator.manipulate(uri);
  if (region) {
    const { x, y, width, height } = region;
    photo.crop({ originX: x, originY: y, width, height });
  }
  if (size) photo.resize(size);
  // JPEG knows no transparency: the browser would turn a logo's ground black
  if (size && system.simulated) {
    photo.extent({ ...size, originX: 0, originY: 0, backgroundColor: '#FFFFFF' });
  }
  const drawn = await photo.renderAsync();
  try {
    return await drawn.saveAsync({ format: SaveFormat.JPEG, compress: quality });
  } finally {
    // each holds all pixels of the photo
    drawn.release();
    photo.release();
  }
};
