import type { RefObject } from 'react';
import type { View } from 'react-native';
import { useBrowserPulls } from './browser-pulls';

/** Keeps the browser from scrolling on a downward pull, which would cancel the app's gestures. */
export const usePreventBrowserPull = (frame: RefObject<View | null>) => useBrowserPulls(frame);
