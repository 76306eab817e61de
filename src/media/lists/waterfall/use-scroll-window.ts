import { useRef, useState } from 'react';
import {
  useWindowDimensions,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import type { Place } from './place';

/** Scroll distance after which the rendered cells are updated. */
const STEP = 400;

type Options = {
  /** Number of items. `onEndReached` is called once per count, and again after the user has scrolled back. */
  count: number;
  /** Distance from the end at which `onEndReached` is called, as a fraction of the visible height. */
  threshold: number;
  onEndReached?: () => void;
};

/** Tracks the visible part of a scroll view, to render only the cells near it and to detect its end. */
export function useScrollWindow({ count, threshold, onEndReached }: Options) {
  const { height } = useWindowDimensions();
  const [steps, setSteps] = useState(0);
  const measures = useRef({ offset: 0, visible: 0, content: 0 });
  const reached = useRef(0);

  const update = (change: Partial<typeof measures.current>) => {
    const { offset, visible, content } = Object.assign(measures.current, change);
    setSteps(Math.floor(offset / STEP));
    const below = content - offset - visible;
    if (content === 0 || below >= threshold * visible) reached.current = 0;
    else if (reached.current !== count) {
      reached.current = count;
      onEndReached?.();
    }
  };

  return {
    events: {
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        update({ offset: nativeEvent.contentOffset.y }),
      onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
        update({ visible: nativeEvent.layout.height }),
      /** Another touch at the end retries a page that failed to load. */
      onTouchStart: () => {
        reached.current = 0;
        update({});
      },
      onContentSizeChange: (_: number, content: number) => update({ content }),
    },
    /** Whether a cell is visible or within about one screen height, so that fast scrolling shows no gaps. */
    isNear: ({ y, actualHeight }: Place) =>
      y < (steps + 1) * STEP + 2 * height && y + actualHeight > steps * STEP - height,
  };
}
