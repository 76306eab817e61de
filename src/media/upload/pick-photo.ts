import { files } from '@/device/files';
import { editPhoto } from '@/device/photo-editing';
import { pickers } from '@/device/pickers';
import type { PickedPhoto } from '@/device/types';
import type { Size } from '@/media/preview/zoom';
import { cropPhoto } from './crop/store';
import { sizeOf } from './sizes';

export type PhotoOptions = {
  /** The user chooses a part of the photo, in the proportions of `width` and `height`. */
  cropping?: boolean;
  /** Largest size in pixels; of a cropped photo its very size. */
  width?: number;
  height?: number;
  /** JPEG quality from 0 to 1. */
  compressImageQuality?: number;
  /** Keeps the best quality. */
  disableCompress?: boolean;
};

const QUALITY = 0.8;
/** No loss can be seen; the very best would make a photo of 5 MB twice as large as it was. */
const BEST_QUALITY = 0.9;

/** The size within the bounds, in the photo's own proportions; never larger than the photo. */
export const bounded = (photo: Size, { width = Infinity, height = Infinity }: Partial<Size>) => {
  const factor = Math.min(1, width / photo.width, height / photo.height);
  return {
    width: Math.max(1, Math.round(photo.width * factor)),
    height: Math.max(1, Math.round(photo.height * factor)),
  };
};

/** One photo from the library, always as JPEG; nothing when the user gives up. */
export const pickPhoto = async (options: PhotoOptions = {}) => {
  const [original] = await pickers.photos();
  if (!original) return undefined;
  try {
    const photo = await edit(original, options);
    /** `originalSize`: bytes of what the user chose; 0 when the picker does not tell. */
    return photo && { ...photo, originalSize: original.size ?? 0 };
  } finally {
    await files.remove(original.uri);
  }
};

/** The picker's own file goes with the end of the choice, so it is copied. */
const keepOriginal = async (original: PickedPhoto) => {
  const size = await sizeOf(original);
  const name = `app-${Date.now()}.jpg`;
  const uri = await files.copy(original.uri, name);
  return { file: { ...original, uri, name, type: 'image/jpeg', size }, knownSize: size };
};

const edit = async (original: PickedPhoto, options: PhotoOptions) => {
  const { cropping, width, height, compressImageQuality, disableCompress } = options;
  if (!original.width || !original.height) throw new Error('The photo cannot be read');

  const frame = { width: width || original.width, height: height || original.height };
  const region = cropping ? await cropPhoto(original, frame) : undefined;
  if (cropping && !region) return undefined;

  const target = region && width && height ? frame : bounded(region ?? original, options);
  const isUntouched =
    !region && target.width === original.width && target.height === original.height;
  if (isUntouched && original.type === 'image/jpeg' && disableCompress) {
    return keepOriginal(original);
  }
  const photo = await editPhoto(original.uri, {
    region,
    size: target,
    quality: disableCompress ? BEST_QUALITY : compressImageQuality || QUALITY,
  });
  const size = await sizeOf(photo);
  return {
    file: { ...photo, name: `app-${Date.now()}.jpg`, type: 'image/jpeg', size },
    /** The size to judge it by; 0 when none can be had. */
    knownSize: size || (await sizeOf(original)),
  };
};
