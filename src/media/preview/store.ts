import type { ImageProps } from 'expo-image';
import { create } from 'zustand';
import { onOverlaysClose } from '@/core/overlays/close-all';

/** The address of a picture, stored or not, or one of the app's own pictures. */
export type PreviewPicture = NonNullable<ImageProps['source']>;

export type ImagePreviewOptions = {
  images: readonly PreviewPicture[];
  /** Place of the picture to begin with. */
  startPosition?: number;
  /** Counts several pictures; on unless said otherwise. */
  showIndex?: boolean;
  /** False leaves it to the caller to close the preview. */
  closeable?: boolean;
  onClose?: () => void;
  /** Another picture has come into view. */
  onChange?: (position: number) => void;
};

type ImagePreviewStore = {
  visible: boolean;
  /** Counts the openings. */
  turn: number;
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
  turn: 0,
  images: [],
  index: 0,
  showIndex: true,
  closeable: true,
  showPreview: ({ images, startPosition = 0, showIndex = true, closeable = true, ...calls }) =>
    set({
      visible: true,
      turn: get().turn + 1,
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

/** Shows pictures over the whole screen. It can be called from anywhere. */
export const showImagePreview = (options: ImagePreviewOptions) =>
  useImagePreviewStore.getState().showPreview(options);

onOverlaysClose(() => {
  const { visible, hidePreview } = useImagePreviewStore.getState();
  if (visible) hidePreview();
});
