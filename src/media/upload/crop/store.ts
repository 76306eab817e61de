import { create } from 'zustand';
import { onOverlaysClose } from '@/core/overlays/close-all';
import type { PickedPhoto, Region } from '@/device/types/files';
import type { Size } from '@/media/preview/zoom';

export type CropOptions = {
  /** Initial selection, with the aspect ratio of the result. Default: the centre of the photo. */
  start?: Region;
  title?: string;
  cancelText?: string;
  confirmText?: string;
  /** Shows lines at each third. Default: true. */
  guides?: boolean;
};

type Task = CropOptions & {
  photo: PickedPhoto;
  /** Sets the aspect ratio of the frame. */
  size: Size;
  /** Closes the dialog with the selected region, or with `undefined` if the user cancels. */
  answer: (region: Region | undefined) => void;
};

/** State of the crop dialog. The task is kept during the closing animation. */
export const useCropper = create<{ open: boolean; task?: Task }>()(() => ({ open: false }));

/** Opens the crop dialog. Resolves to the selected region, or to `undefined` if the user cancels. */
export const cropPhoto = (photo: PickedPhoto, size: Size, options?: CropOptions) =>
  new Promise<Region | undefined>(resolve => {
    useCropper.getState().task?.answer(undefined);
    const answer = (region: Region | undefined) => {
      resolve(region);
      if (useCropper.getState().task === task) useCropper.setState({ open: false });
    };
    const task: Task = { ...options, photo, size, answer };
    useCropper.setState({ open: true, task });
  });

// cancels on logout, so that the next user doesn't see the photo
onOverlaysClose(() => useCropper.getState().task?.answer(undefined));
