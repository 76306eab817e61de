import { createContext } from 'react';
import type { ScrollView, View } from 'react-native';

/** Scrolls the page around until the view can be seen. */
export const RevealContext = createContext<(view: View | null) => void>(() => {});

/** Space that stays above what was scrolled to. */
const MARGIN = 16;

/** The methods that a scroll view has beyond its declaration. */
type Scroller = ScrollView & { getInnerViewRef(): View | null };

type Extent = { top: number; bottom: number };

const extentOf = (view: Pick<View, 'measureInWindow'>) =>
  new Promise<Extent>(resolve =>
    view.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height })),
  );

/** Leaves the page where it is when the view is in sight already. */
export const scrollIntoSight = async (scroller: ScrollView | null, view: View | null) => {
  const frame = scroller?.getNativeScrollRef();
  const content = (scroller as Scroller | null)?.getInnerViewRef();
  if (!view || !frame || !content) return;
  const [seen, all, target] = await Promise.all([frame, content, view].map(extentOf));
  if (!seen || !all || !target) return;
  if (target.top >= seen.top && target.bottom <= seen.bottom) return;
  scroller?.scrollTo({ y: Math.max(0, target.top - all.top - MARGIN), animated: true });
};
