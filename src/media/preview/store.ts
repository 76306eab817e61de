import type { ImageProps } from 'expo-image';
import { create } from 'zustand';
import { onOverlaysClose } from '@/core/overlays/close-all';

/** URL of an image, its path in the file service, or an image bundled with the app. */
export type PreviewPicture = NonNullable<ImageProps['source']>;

export type ImagePreviewOptions = {
  images: readonly PreviewPicture[];
  /** Index of the image to show first. */
  startPosition?: number;
  /** Shows a counter such as "2 / 5" if there are several images. Default: true. */
  showIndex?: boolean;
  /** Whether the user can close the preview. Default: true. */
  closeable?: boolean;
  onClose?: () => void;
  /** Called with the index of the new image when the user swipes. */
  onChange?: (position: number) => void;
};

type ImagePreviewStore = {
  visible: boolean;
  /** Number of times the preview was opened. */
  openCount: number;
  images: readonly PreviewPicture[];
  index: number;
  showIndex: boolean;
  closeable: boolean;
  onClose?: () => void;
  onChange?: (position: number) => void;
  showPreview: (options: ImagePreviewOptions) => void;
  hidePreview: () => void;
  setIndex: (position: number) => void;
};

export const useImagePreviewStore = create<ImagePreviewStore>()((set, get) => ({
  visible: false,
  openCount: 0,
  images: [],
  index: 0,
  showIndex: true,
  closeable: true,
  showPreview: ({ images, startPosition = 0, showIndex = true, closeable = true, ...calls }) =>
    set({
      visible: true,
      openCount: get().openCount + 1,
      images,
      index: startPosition,
      showIndex,
      closeable,
      onClose: calls.onClose,
      onChange: calls.onChange,
    }),
  hidePreview: () => {
    get().onClose?.();
    set({ visible: false });
  },
  setIndex: index => {
    set({ index });
    get().onChange?.(index);
  },
}));

/** Opens the full-screen image viewer. */
export const showImagePreview = (options: ImagePreviewOptions) =>
  useImagePreviewStore.getState().showPreview(options);

onOverlaysClose(() => {
  const { visible, hidePreview } = useImagePreviewStore.getState();
  if (visible) hidePreview();
});
