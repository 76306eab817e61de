import { files } from '@/device/files';
import { editPhoto } from '@/device/photo-editing';
import { pickers } from '@/device/pickers';
import type { PickedPhoto } from '@/device/types/files';
import type { Size } from '@/media/preview/zoom';
import { cropPhoto } from './crop/store';
import { sizeOf } from './sizes';

export type PhotoOptions = {
  /** Opens the crop dialog, with the aspect ratio of `width` and `height`. */
  cropping?: boolean;
  /** Maximum size in pixels, or the exact size of a cropped photo. */
  width?: number;
  height?: number;
  /** JPEG quality from 0 to 1. */
  compressImageQuality?: number;
  /** Keeps JPEG photos unchanged if they need no resizing, and encodes others in high quality. */
  disableCompress?: boolean;
};

const QUALITY = 0.8;
/** No visible loss. A quality of 1 would double the size of a typical photo. */
const BEST_QUALITY = 0.9;

/** Scales a size down to fit the bounds, keeping its aspect ratio. */
export const bounded = (photo: Size, { width = Infinity, height = Infinity }: Partial<Size>) => {
  const factor = Math.min(1, width / photo.width, height / photo.height);
  return {
    width: Math.max(1, Math.round(photo.width * factor)),
    height: Math.max(1, Math.round(photo.height * factor)),
  };
};

/** Lets the user pick a photo from the library and returns it as JPEG, or `undefined` if they cancel. */
export const pickPhoto = async (options: PhotoOptions = {}) => {
  const [original] = await pickers.photos();
  if (!original) return undefined;
  try {
    const photo = await edit(original, options);
    /** `originalSize`: size of the picked file in bytes, or 0 if unknown. */
    return photo && { ...photo, originalSize: original.size ?? 0 };
  } finally {
    await files.remove(original.uri);
  }
};

/** Copies the photo, since the picker's own file is deleted afterwards. */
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
    /** Size in bytes for checks against a limit, or 0 if unknown. */
    knownSize: size || (await sizeOf(original)),
  };
};
