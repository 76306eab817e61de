import type { Page } from '@playwright/test';

declare global {
  interface Window {
    shownTexts: { text: string; holder: Element }[];
  }
}

/** Runs in the page and records each text that appears, in order. */
const recordTexts = () => {
  window.shownTexts = [];

  /** Elements within a node that directly contain text. */
  const holdersIn = (node: Node) => {
    const texts = document.createTreeWalker(node, NodeFilter.SHOW_TEXT);
    const holders = new Set<Element | null>([node instanceof Text ? node.parentElement : null]);
    while (texts.nextNode()) holders.add(texts.currentNode.parentElement);
    return [...holders].filter(holder => holder !== null);
  };

  new MutationObserver(changes => {
    const removed = changes.flatMap(({ removedNodes }) => [...removedNodes]).flatMap(holdersIn);
    // ignore the copy that replaces an element while it fades out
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

export const recordShownTexts = (page: Page) => page.addInitScript(recordTexts);

/**
 * Whether a text is visible or was visible before. Removes it and all earlier texts from the
 * record, so that each appearance is found only once.
 */
export const takeShownText = (page: Page, wanted: string) =>
  page.evaluate(part => {
    const index = window.shownTexts.findIndex(
      ({ text, holder }) =>
        text.includes(part) &&
        // elements that fade in are hidden at first
        (!holder.isConnected || holder.checkVisibility({ visibilityProperty: true })),
    );
    window.shownTexts.splice(0, index + 1);
    return index >= 0;
  }, wanted);
