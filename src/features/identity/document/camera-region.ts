import type { Region } from '@/device/types';
import type { Size } from '@/media/preview/zoom';

/** The proportions of an identity card. */
const CARD_RATIO = 1.585;

/** The frame in which the card belongs, in the middle of the screen. */
export const frameIn = ({ width }: Size): Size => ({
  width: width * 0.9,
  height: (width * 0.9) / CARD_RATIO,
});

/**
 * What of a photo lay in the frame: the picture of the camera covers the screen. Nothing for a photo that
 * lies the other way than the screen, since it shows something else.
 */
export const regionInFrame = (photo: Size, screen: Size): Region | undefined => {
  if (photo.width > photo.height !== screen.width > screen.height) return undefined;
  const pixels = Math.min(photo.width / screen.width, photo.height / screen.height);
  const frame = frameIn(screen);
  const width = Math.round(frame.width * pixels);
  const height = Math.round(frame.height * pixels);
  return {
    x: Math.round((photo.width - width) / 2),
    y: Math.round((photo.height - height) / 2),
    width,
    height,
  };
};
