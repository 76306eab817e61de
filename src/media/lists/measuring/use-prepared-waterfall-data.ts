import { useState } from 'react';
import { useWindowDimensions } from 'react-native';
import { getCardWidth, withDefaults, type WaterfallConfig } from './card-layout';
import { useBatchTextMeasurer } from './use-batch-text-measurer';

type Titled = { title?: string | null; name?: string | null };

type MeasuredTitle = { titleHeight: number; lineCount: number };

type Prepared<Item> = Item & MeasuredTitle & { cardWidth: number };

/** Changes of the card width up to this many points are ignored, as they don't affect line breaks. */
const WIDTH_TOLERANCE = 0.5;

const titleOf = ({ title, name }: Titled) => title || name || '';

type Options = { enableCache?: boolean; config?: WaterfallConfig };

/**
 * Measures the titles of cards before a list renders them, so that each cell has its final height:
 *
 * ```tsx
 * const { prepareData, MeasurerComponent } = usePreparedWaterfallData({ config: CARDS });
 * …
 * <MeasurerComponent />
 * <PullRefreshMasonryList
 *   api={getAllArticleList}
 *   resolveData={async data =>
 *     (await prepareData(data.records)).map(article => ({ ...article, height: heightOf(article) }))
 *   }
 * ```
 */
export function usePreparedWaterfallData({ enableCache = true, config = {} }: Options = {}) {
  const { measureBatch, MeasurerComponent, isMeasuring } = useBatchTextMeasurer();

  const width = getCardWidth(config, useWindowDimensions().width);
  /** Cache of measured titles by their text, valid for one card width. */
  const [cards, setCards] = useState(() => ({ width, titles: new Map<string, MeasuredTitle>() }));
  if (Math.abs(cards.width - width) > WIDTH_TOLERANCE) setCards({ width, titles: new Map() });

  /** Adds the card width and the measured title to each item. `force` skips the cache. */
  const prepareData = async <Item extends Titled>(
    items: readonly Item[] | null | undefined,
    force = false,
  ): Promise<Prepared<Item>[]> => {
    if (!items?.length) return [];
    const { paddingHorizontal, paddingVertical, ...style } = withDefaults(config).titleStyle;
    const textWidth = cards.width - 2 * paddingHorizontal;
    const titles = enableCache ? cards.titles : new Map<string, MeasuredTitle>();
    const missing = [...new Set(items.map(titleOf))].filter(text => force || !titles.has(text));

    const sizes = await measureBatch(
      missing.map((text, id) => ({ id, text, style, width: textWidth })),
    );
    const titled = ({ height = style.lineHeight, lineCount = 1 } = {}): MeasuredTitle => ({
      titleHeight: height + 2 * paddingVertical,
      lineCount,
    });
    missing.forEach((text, id) => titles.set(text, titled(sizes[id])));
    return items.map(item => ({
      ...item,
      cardWidth: cards.width,
      ...(titles.get(titleOf(item)) ?? titled()),
    }));
  };

  return { prepareData, isPreparing: isMeasuring, MeasurerComponent };
}
