import { useEffect, useState } from 'react';
import { createLatest } from '@/core/request/latest';

/** `createLatest` for components: drops the results of older calls, and all results after unmounting. */
export function useLatest() {
  const [latest] = useState(createLatest);
  useEffect(() => {
    latest.open();
    return latest.close;
  }, [latest]);
  return latest;
}
