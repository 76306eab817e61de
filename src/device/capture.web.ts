import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

export const captureView = (view: RefObject<View | null>): Promise<string> =>
  captureRef(view, { format: 'png', quality: 1, result: 'data-uri' });

export const captureOnScreen = captureView;

/** Data URIs need no cleanup. */
export const releasePicture = async (_uri: string) => {};
