import { requireOptionalNativeModule } from 'expo';
import type { RefObject } from 'react';
import { findNodeHandle, Platform, type View } from 'react-native';
import { captureRef, releaseCapture } from 'react-native-view-shot';
import { files } from './files';

/** The address of a PNG file that shows a view as it is on the screen. */
export const captureView = (view: RefObject<View | null>): Promise<string> =>
  captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' });

/** Its source is in modules/game-screenshot. */
const gameScreenshot = requireOptionalNativeModule<{ captureView(tag: number): Promise<string> }>(
  'GameScreenshot',
);

/**
 * The same for a view with WebGL, which Android leaves out when a view draws itself. There the picture is taken
 * from the screen, with whatever lies above the view.
 */
export const captureOnScreen = async (view: RefObject<View | null>): Promise<string> => {
  if (Platform.OS !== 'android') return captureView(view);
  const tag = findNodeHandle(view.current);
  if (!gameScreenshot || !tag) throw new Error('CaptureViewUnavailable');
  return gameScreenshot.captureView(tag);
};

/** Deletes the file of a picture that is no longer needed. */
export const releasePicture = async (uri: string) => {
  releaseCapture(uri);
  await files.remove(uri);
};
