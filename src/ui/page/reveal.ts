import { createContext } from 'react';
import type { ScrollView, View } from 'react-native';

/** Scrolls the surrounding page until `view` is visible. */
export const RevealContext = createContext<(view: View | null) => void>(() => {});

/** Space above the revealed view, in points. Fits the label of a field. */
const MARGIN = 40;

/** Adds a method that scroll views have, but React Native's types lack. */
type Scroller = ScrollView & { getInnerViewRef(): View | null };

type Extent = { top: number; bottom: number };

type Measurable = Pick<View, 'measureInWindow'>;

const extentOf = (view: Measurable) =>
  new Promise<Extent>(resolve =>
    view.measureInWindow((_x, y, _width, height) => resolve({ top: y, bottom: y + height })),
  );

/** Does nothing if the view is already fully visible. */
export const scrollIntoSight = async (scroller: ScrollView | null, view: Measurable | null) => {
  const frame = scroller?.getNativeScrollRef();
  const content = (scroller as Scroller | null)?.getInnerViewRef();
  if (!view || !frame || !content) return;
  const [seen, all, target] = await Promise.all([frame, content, view].map(extentOf));
  if (!seen || !all || !target) return;
  if (target.top >= seen.top && target.bottom <= seen.bottom) return;
  scroller?.scrollTo({ y: Math.max(0, target.top - all.top - MARGIN), animated: true });
};
