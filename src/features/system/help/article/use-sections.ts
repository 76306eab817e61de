import { useEffect, useRef, useState } from 'react';
import { visibleSection } from '../visible-section';

/** How far below the upper edge a section may begin and still be the one that is read. */
const THRESHOLD = 80;

/** Room above a section that was chosen. */
const MARGIN = 12;

/** Milliseconds after a choice: the panel is on its way out, then the page moves, then the section lights up. */
const SCROLL_AFTER_MS = 100;
const FLASH_AFTER_MS = 420;
const FLASH_AT_ONCE_MS = 120;

/** Which section lights up; the key grows, so that the same one can light up again. */
export type Flash = { id: string; key: number };

/** The section that is read, and the way to another one. Places are counted from the top of the text. */
export function useSections(ids: readonly string[], scrollTo: (top: number) => void) {
  const [read, setRead] = useState<string>();
  const [flash, setFlash] = useState<Flash>({ id: '', key: 0 });
  const places = useRef(new Map<string, number>());
  const timers = useRef<ReturnType<typeof setTimeout>[]>([]);
  const active = read !== undefined && ids.includes(read) ? read : (ids[0] ?? '');

  const forget = () => timers.current.splice(0).forEach(clearTimeout);
  useEffect(() => forget, []);

  return {
    active,
    flash,
    place: (id: string, top: number) => void places.current.set(id, top),
    follow: (offset: number) => {
      const id = visibleSection(
        ids,
        places.current,
        { offset, viewport: 0, content: Infinity },
        { threshold: THRESHOLD },
      );
      if (id !== undefined && id !== active) setRead(id);
    },
    choose: (id: string) => {
      forget();
      setRead(id);
      const top = places.current.get(id);
      if (top !== undefined) {
        timers.current.push(setTimeout(() => scrollTo(top - MARGIN), SCROLL_AFTER_MS));
      }
      const light = () => setFlash(({ key }) => ({ id, key: key + 1 }));
      timers.current.push(setTimeout(light, top === undefined ? FLASH_AT_ONCE_MS : FLASH_AFTER_MS));
    },
  };
}
