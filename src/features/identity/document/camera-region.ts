import type { Region } from '@/device/types/files';
import type { Size } from '@/media/preview/zoom';

/** Width of an identity card relative to its height. */
const CARD_RATIO = 1.585;

/** Size of the frame for the card, which is centred on the screen. */
export const frameIn = ({ width }: Size): Size => ({
  width: width * 0.9,
  height: (width * 0.9) / CARD_RATIO,
});

/**
 * Region of a photo that was inside the frame. The camera preview fills the screen and crops the photo.
 * Undefined if only one of photo and screen is landscape, since the preview then showed another region.
 */
export const regionInFrame = (photo: Size, screen: Size): Region | undefined => {
  if (photo.width > photo.height !== screen.width > screen.height) return undefined;
  const scale = Math.min(photo.width / screen.width, photo.height / screen.height);
  const frame = frameIn(screen);
  const width = Math.round(frame.width * scale);
  const height = Math.round(frame.height * scale);
  return {
    x: Math.round((photo.width - width) / 2),
    y: Math.round((photo.height - height) / 2),
    width,
    height,
  };
};
