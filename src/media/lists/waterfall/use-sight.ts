import { useRef, useState } from 'react';
import {
  useWindowDimensions,
  type LayoutChangeEvent,
  type NativeScrollEvent,
  type NativeSyntheticEvent,
} from 'react-native';
import type { Place } from './place';

/** Points of scrolling after which it is looked again which cells are rendered. */
const STEP = 400;

type Options = {
  /** How many items are shown. Their end is reached once, until there are others or it is out of sight. */
  count: number;
  /** Visible heights from the end at which it counts as reached. */
  threshold: number;
  onEndReached?: () => void;
};

/** What of a long scroll view is in sight: its end, and the cells around. */
export function useSight({ count, threshold, onEndReached }: Options) {
  const { height } = useWindowDimensions();
  const [steps, setSteps] = useState(0);
  const measures = useRef({ offset: 0, visible: 0, content: 0 });
  const reached = useRef(0);

  const look = (change: Partial<typeof measures.current>) => {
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
        look({ offset: nativeEvent.contentOffset.y }),
      onLayout: ({ nativeEvent }: LayoutChangeEvent) =>
        look({ visible: nativeEvent.layout.height }),
      /** Whoever pulls on at the end asks once more for what did not come. */
      onTouchStart: () => {
        reached.current = 0;
        look({});
      },
      onContentSizeChange: (_: number, content: number) => look({ content }),
    },
    /** With a screen on either side, so that a finger never outruns the cells. */
    isNear: ({ y, actualHeight }: Place) =>
      y < (steps + 1) * STEP + 2 * height && y + actualHeight > steps * STEP - height,
  };
}
