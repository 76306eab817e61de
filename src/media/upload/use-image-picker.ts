import { useState } from 'react';
import { useCameraPermission, usePhotoLibraryPermission } from '@/core/permissions/use-permission';
import { editPhoto } from '@/device/photo-editing';
import { pickers } from '@/device/pickers';
import type { LocalFile, PickedPhoto } from '@/device/types';
import { bounded } from './pick-photo';
import { sizeOf } from './sizes';

type Options = {
  maxImages?: number;
  /** Largest size in pixels. */
  maxWidth?: number;
  maxHeight?: number;
};

export type PickedImage = Pick<LocalFile, 'uri' | 'name' | 'size' | 'type' | 'width' | 'height'>;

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

type Kind = {
  sources: readonly Source[];
  /** Whether new pictures take the place of the old ones. */
  replaces: (maxImages: number) => boolean;
};

const shrink = async (photo: PickedPhoto, width: number, height: number): Promise<PickedImage> => {
  const size = bounded(photo, { width, height });
  const edited = await editPhoto(photo.uri, { size, quality: QUALITY });
  return {
    uri: edited.uri,
    name: photo.name ?? '',
    size: await sizeOf(edited),
    type: 'image/jpeg',
    ...size,
  };
};

/** Pictures that a screen collects from the camera, the photos, or both. */
const createImagePicker =
  ({ sources, replaces }: Kind) =>
  ({ maxImages = 1, maxWidth = 1024, maxHeight = 1024 }: Options = {}) => {
    const [selectedImages, setImages] = useState<PickedImage[]>([]);
    const [isLoading, setLoading] = useState(false);
    const [error, setError] = useState<string>();
    const permissions = { camera: useCameraPermission(), library: usePhotoLibraryPermission() };

    const pick = async (source: Source) => {
      if (source === 'library') return pickers.photos(maxImages);
      const photo = await pickers.takePhoto();
      return photo ? [photo] : [];
    };

    const selectFrom = (source: Source) => async () => {
      const texts = TEXTS[source];
      if (!sources.includes(source)) return setError(texts.other);
      setLoading(true);
      setError(undefined);
      try {
        if (!(await permissions[source].checkAndRequest())) return setError(texts.refused);
        const photos = await pick(source);
        if (photos.length === 0) return undefined;
        const fresh = await Promise.all(photos.map(photo => shrink(photo, maxWidth, maxHeight)));
        return setImages(old =>
          replaces(maxImages) ? fresh : [...old, ...fresh].slice(0, maxImages),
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

export const useImagePicker = createImagePicker({
  sources: ['camera', 'library'],
  replaces: maxImages => maxImages === 1,
});
export const useCameraImagePicker = createImagePicker({
  sources: ['camera'],
  replaces: () => false,
});
export const usePhotoLibraryImagePicker = createImagePicker({
  sources: ['library'],
  replaces: () => true,
});
