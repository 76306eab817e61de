import type { RefObject } from 'react';
import type { View } from 'react-native';

/** Only needed in browsers. */
export const usePreventBrowserPull = (_frame: RefObject<View | null>) => {};
