import type { Region } from '@/device/types/files';
import type { Size, Zoom } from '@/media/preview/zoom';

/** Smallest size at which a photo covers the frame. */
export const covering = (photo: Size, frame: Size): Size => {
  const factor = Math.max(frame.width / photo.width, frame.height / photo.height);
  return { width: photo.width * factor, height: photo.height * factor };
};

/** Zoom at which a region fills the frame. Both must have the same aspect ratio. */
export const zoomOn = (photo: Size, frame: Size, region: Region): Zoom => {
  const shown = covering(photo, frame);
  const points = frame.width / region.width;
  return {
    scale: (photo.width * points) / shown.width,
    x: (photo.width / 2 - region.x - region.width / 2) * points,
    y: (photo.height / 2 - region.y - region.height / 2) * points,
  };
};

const within = (value: number, end: number) => Math.round(Math.min(Math.max(value, 0), end));

/** Region of the photo inside the frame, in pixels of the photo. */
export const regionOf = (photo: Size, frame: Size, { scale, x, y }: Zoom): Region => {
  const shown = covering(photo, frame);
  const pixels = photo.width / (shown.width * scale);
  const width = within(frame.width * pixels, photo.width);
  const height = within(frame.height * pixels, photo.height);
  return {
    x: within(((shown.width * scale - frame.width) / 2 - x) * pixels, photo.width - width),
    y: within(((shown.height * scale - frame.height) / 2 - y) * pixels, photo.height - height),
    width,
    height,
  };
};
