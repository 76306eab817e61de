/*
 * Builds the image picker hooks from one factory, which is given the allowed sources, the rule for
 * replacing earlier images and the shape of the result. A selection checks the source, then the
 * permission, opens the picker, prepares the files and finally updates the list. Failures end up
 * as a message in `error` instead of being thrown.
 */
import { useState } from 'react';
import { useCameraPermission, usePhotoLibraryPermission } from '@/core/permissions/use-permission';
import { files } from '@/device/files';
import { editPhoto } from '@/device/photo-editing';
import { pickers } from '@/device/pickers';
import type { MediaType, PickedPhoto } from '@/device/types/files';
import { bounded } from './pick-photo';
import { sizeOf } from './sizes';

type Options = {
  maxImages?: number;
  mediaType?: MediaType;
  /** Maximum size in pixels. */
  maxWidth?: number;
  maxHeight?: number;
  /** Adds the content of each file as `base64`. */
  includeBase64?: boolean;
};

type Image = PickedPhoto & { base64?: string };

type Source = 'camera' | 'library';

const QUALITY = 0.8;

const TEXTS = {
  camera: { refused: '相机权限被拒绝', failed: '打开相机失败', other: '请使用相机选择器来拍照' },
  library: {
    refused: '相册权限被拒绝',
    failed: '打开相册失败',
    other: '请使用相册选择器来选择相册图片',
  },
} as const;

/**
 * Encodes the photo as JPEG even if it already fits the bounds. The result has no byte size, so
 * that the caller measures the new file instead of reusing the old value. For example, 3000 × 2000
 * within 1024 × 1024 becomes 1024 × 683.
 */
const shrink = async (photo: PickedPhoto, bounds: { width: number; height: number }) => {
  const size = bounded(photo, bounds);
  const { uri } = await editPhoto(photo.uri, { size, quality: QUALITY });
  return { uri, name: photo.name, type: 'image/jpeg', ...size };
};

const prepare = async (
  picked: PickedPhoto,
  { maxWidth = 1024, maxHeight = 1024, includeBase64 }: Options,
): Promise<Image> => {
  const isVideo = picked.type?.startsWith('video/');
  const file: PickedPhoto = isVideo
    ? picked
    : await shrink(picked, { width: maxWidth, height: maxHeight });
  return {
    ...file,
    size: await sizeOf(file),
    ...(includeBase64 && { base64: await files.read(file.uri) }),
  };
};

type Kind<Selected> = {
  sources: readonly Source[];
  /** Whether newly picked images replace the previous ones. */
  replaces: (maxImages: number) => boolean;
  /** Converts an image to the hook's result type. */
  describe: (image: Image) => Selected;
};

/** Creates a hook that collects images from the camera, the photo library or both. */
const createImagePicker =
  <Selected>({ sources, replaces, describe }: Kind<Selected>) =>
  (options: Options = {}) => {
    const { maxImages = 1, mediaType } = options;
    const [selectedImages, setImages] = useState<Selected[]>([]);
    const [isLoading, setLoading] = useState(false);
    const [error, setError] = useState<string>();
    // Both hooks are called whatever the sources are, since React needs the same hooks in the same
    // order on every render.
    const permissions = { camera: useCameraPermission(), library: usePhotoLibraryPermission() };

    const pick = async (source: Source) => {
      if (source === 'library') return pickers.photos(maxImages, mediaType);
      const photo = await pickers.takePhoto(mediaType);
      return photo ? [photo] : [];
    };

    const selectFrom = (source: Source) => async () => {
      const texts = TEXTS[source];
      // A source the hook doesn't support sets its message before any permission is asked for or
      // loading starts.
      if (!sources.includes(source)) return setError(texts.other);
      setLoading(true);
      setError(undefined);
      try {
        if (!(await permissions[source].checkAndRequest())) return setError(texts.refused);
        const picked = await pick(source);
        // Cancelling keeps the images selected so far.
        if (picked.length === 0) return undefined;
        // Keeps the order of picking. If one file fails, the whole selection is dropped and
        // `error` is set.
        const images = await Promise.all(picked.map(each => prepare(each, options)));
        const added = images.map(describe);
        // Works on the latest list, which may have changed while the picker was open. When
        // appending, older images win: with a limit of 2, `[a, b]` plus `[c]` stays `[a, b]`.
        return setImages(old =>
          replaces(maxImages) ? added : [...old, ...added].slice(0, maxImages),
        );
      } catch {
        return setError(texts.failed);
      } finally {
        setLoading(false);
      }
    };

    return {
      selectedImages,
      isLoading,
      error,
      selectFromCamera: selectFrom('camera'),
      selectFromLibrary: selectFrom('library'),
      clearImages: () => {
        setImages([]);
        setError(undefined);
      },
      removeImage: (place: number) => setImages(old => old.filter((_, index) => index !== place)),
    };
  };

const asFile = ({ name, size, ...image }: Image) => ({ ...image, fileName: name, fileSize: size });

export const useImagePicker = createImagePicker({
  sources: ['camera', 'library'],
  // With a limit of one, appending would keep the old image and drop the new one.
  replaces: maxImages => maxImages === 1,
  describe: ({ name = '', ...image }) => ({ ...image, name }),
});
export const useCameraImagePicker = createImagePicker({
  sources: ['camera'],
  // Once the limit is reached, further photos are dropped until an image is removed or the list is
  // cleared.
  replaces: () => false,
  describe: asFile,
});
export const usePhotoLibraryImagePicker = createImagePicker({
  sources: ['library'],
  replaces: () => true,
  describe: asFile,
});
