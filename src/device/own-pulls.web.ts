import type { RefObject } from 'react';
import type { View } from 'react-native';
import { useBrowserPulls } from './browser-pulls';

/** Keeps the browser's own scrolling from ending the app's gestures. */
export const useOwnPulls = (frame: RefObject<View | null>) => useBrowserPulls(frame);
