import { useEffect, useRef, useState } from 'react';
import { visibleSection } from '../visible-section';

/** A section is the current one if it starts at most this far below the upper edge. */
const THRESHOLD = 80;

/** Space above a selected section after scrolling to it. */
const MARGIN = 12;

/** Delays after a selection: the panel closes, the page scrolls, then the section flashes. */
const SCROLL_AFTER_MS = 100;
const FLASH_AFTER_MS = 420;
const FLASH_WITHOUT_SCROLL_MS = 120;

/** Section to flash. `key` increases, so that the same section can flash again. */
export type Flash = { id: string; key: number };

/** Tracks the current section and scrolls to selected ones. Positions are relative to the top of the text. */
export function useSections(ids: readonly string[], scrollTo: (top: number) => void) {
  const [current, setCurrent] = useState<string>();
  const [flash, setFlash] = useState<Flash>({ id: '', key: 0 });
  const tops = useRef(new Map<string, number>());
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const active = current !== undefined && ids.includes(current) ? current : (ids[0] ?? '');

  const clearTimers = () => timers.current.splice(0).forEach(clearTimeout);
  useEffect(() => clearTimers, []);

  return {
    active,
    flash,
    setTop: (id: string, top: number) => void tops.current.set(id, top),
    updateActive: (offset: number) => {
      const id = visibleSection(
        ids,
        tops.current,
        { offset, viewport: 0, content: Infinity },
        { threshold: THRESHOLD },
      );
      if (id !== undefined && id !== active) setCurrent(id);
    },
    select: (id: string) => {
      clearTimers();
      setCurrent(id);
      const top = tops.current.get(id);
      if (top !== undefined) {
        timers.current.push(setTimeout(() => scrollTo(top - MARGIN), SCROLL_AFTER_MS));
      }
      const startFlash = () => setFlash(({ key }) => ({ id, key: key + 1 }));
      timers.current.push(
        setTimeout(startFlash, top === undefined ? FLASH_WITHOUT_SCROLL_MS : FLASH_AFTER_MS),
      );
    },
  };
}
