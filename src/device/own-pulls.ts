import type { RefObject } from 'react';
import type { View } from 'react-native';

/** A phone's gestures settle among themselves who follows a finger. */
export const useOwnPulls = (_frame: RefObject<View | null>) => {};
