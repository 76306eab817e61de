import type { Page } from '@playwright/test';

declare global {
  interface Window {
    shownTexts: { text: string; holder: Element }[];
  }
}

/** Runs in the page: keeps each text that comes, in their order. */
const keepTexts = () => {
  window.shownTexts = [];

  /** The elements within a node that hold text. */
  const holdersIn = (node: Node) => {
    const texts = document.createTreeWalker(node, NodeFilter.SHOW_TEXT);
    const holders = new Set<Element | null>([node instanceof Text ? node.parentElement : null]);
    while (texts.nextNode()) holders.add(texts.currentNode.parentElement);
    return [...holders].filter(holder => holder !== null);
  };

  new MutationObserver(changes => {
    const removed = changes.flatMap(({ removedNodes }) => [...removedNodes]).flatMap(holdersIn);
    // what fades out is replaced by a copy of itself
    const copied = new Set(removed.map(({ textContent }) => textContent));
    const changed = changes.flatMap(({ type, target, addedNodes }) =>
      type === 'characterData' ? [target] : [...addedNodes],
    );
    for (const holder of changed.flatMap(holdersIn)) {
      const text = holder.textContent ?? '';
      if (!copied.has(text) && holder.checkVisibility()) window.shownTexts.push({ text, holder });
    }
  }).observe(document, { childList: true, characterData: true, subtree: true });
};

export const keepShownTexts = (page: Page) => page.addInitScript(keepTexts);

/**
 * Whether a text is in sight, or was and has gone again. What came before it is forgotten, so that each is
 * found once.
 */
export const takeShownText = (page: Page, wanted: string) =>
  page.evaluate(part => {
    const place = window.shownTexts.findIndex(
      ({ text, holder }) =>
        text.includes(part) &&
        // what fades in is hidden at first
        (!holder.isConnected || holder.checkVisibility({ visibilityProperty: true })),
    );
    window.shownTexts.splice(0, place + 1);
    return place >= 0;
  }, wanted);
