import { useState } from 'react';

/** Counts the openings of a sheet: as the key of its content it lets each one start afresh. */
export const useOpenings = (visible: boolean) => {
  const [last, setLast] = useState({ visible, openings: 0 });
  if (last.visible !== visible) {
    setLast({ visible, openings: last.openings + (visible ? 1 : 0) });
  }
  return last.openings;
};
