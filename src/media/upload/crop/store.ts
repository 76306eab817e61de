import { create } from 'zustand';
import { onOverlaysClose } from '@/core/overlays/close-all';
import type { PickedPhoto, Region } from '@/device/types';
import type { Size } from '@/media/preview/zoom';

export type CropOptions = {
  /** What is chosen at first, in the proportions of the size; by default the middle. */
  start?: Region;
  title?: string;
  cancelText?: string;
  confirmText?: string;
  /** Lines that cut the frame into thirds; drawn unless said otherwise. */
  guides?: boolean;
};

type Task = CropOptions & {
  photo: PickedPhoto;
  /** The proportions to keep. */
  size: Size;
  /** Ends the choice; without a region the user has given up. */
  answer: (region: Region | undefined) => void;
};

/** The task stays while the page fades out. */
export const useCropper = create<{ open: boolean; task?: Task }>()(() => ({ open: false }));

/** Lets the user choose a part of a photo. */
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

// the photo belongs to the login under which it was taken
onOverlaysClose(() => useCropper.getState().task?.answer(undefined));
