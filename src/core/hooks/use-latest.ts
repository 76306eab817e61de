import { useEffect, useState } from 'react';
import { createLatest } from '@/core/request/latest';

/** Of the calls that run through it only the newest counts, and none once the component has gone. */
export function useLatest() {
  const [latest] = useState(createLatest);
  useEffect(() => {
    latest.open();
    return latest.close;
  }, [latest]);
  return latest;
}
