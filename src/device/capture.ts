import type { RefObject } from 'react';
import type { View } from 'react-native';
import { captureRef } from 'react-native-view-shot';

/** The address of a PNG file that shows a view as it is on the screen. */
export const captureView = (view: RefObject<View | null>): Promise<string> =>
  captureRef(view, { format: 'png', quality: 1, result: 'tmpfile' });
