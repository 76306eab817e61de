import { useState } from 'react';

/** Number of times a sheet was opened. Use it as the `key` of the content to reset its state on each opening. */
export const useOpenCount = (visible: boolean) => {
  const [last, setLast] = useState({ visible, openCount: 0 });
  if (last.visible !== visible) {
    setLast({ visible, openCount: last.openCount + (visible ? 1 : 0) });
  }
  return last.openCount;
};
