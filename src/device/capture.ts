import { requireOptionalNativeModule } from 'expo';
import type { RefObject } from 'react';
import { findNodeHandle, Platform, type View } from 'react-native';
import { captureRef, releaseCapture } from 'react-native-view-shot';
import { files } from './files';

/** Takes a screenshot of a view and returns the address of the PNG file. */
export const captureView = (view: RefObject<View | null>): Promise<string> =>
  captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' });

/** Source: modules/game-screenshot */
const gameScreenshot = requireOptionalNativeModule<{ captureView(tag: number): Promise<string> }>(
  'GameScreenshot',
);

/**
 * Takes a screenshot of a view with WebGL content. Android omits that when it renders a view, so
 * there the pixels are copied from the screen, including anything drawn above the view.
 */
export const captureOnScreen = async (view: RefObject<View | null>): Promise<string> => {
  if (Platform.OS !== 'android') return captureView(view);
  const tag = findNodeHandle(view.current);
  if (!gameScreenshot || !tag) throw new Error('CaptureViewUnavailable');
  return gameScreenshot.captureView(tag);
};

/** Deletes the file of a screenshot that is no longer needed. */
export const releasePicture = async (uri: string) => {
  releaseCapture(uri);
  await files.remove(uri);
};
