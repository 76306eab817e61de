import { useState } from 'react';

/** Number of times a sheet was shown. Use it as the `key` of the content to reset its state on each opening. */
export const useShowCount = (visible: boolean) => {
  const [last, setLast] = useState({ visible, showCount: 0 });
  if (last.visible !== visible) {
    setLast({ visible, showCount: last.showCount + (visible ? 1 : 0) });
  }
  return last.showCount;
};
