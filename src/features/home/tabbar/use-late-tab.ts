import { useEffect, useRef } from 'react';
import type { TabName } from '@/core/navigation/routes';

/**
 * A link can name a tab before the platform has said that it is there. It opens when it joins the others, unless
 * the user has gone elsewhere meanwhile.
 */
export const useLateTab = (
  wanted: TabName | undefined,
  { isThere, isAtHome, open }: { isThere: boolean; isAtHome: boolean; open: () => void },
) => {
  const missing = useRef<TabName>(undefined);
  useEffect(() => {
    const wasMissing = wanted !== undefined && missing.current === wanted;
    missing.current = isThere ? undefined : wanted;
    if (wasMissing && isThere && isAtHome) open();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only the tab itself opens it
  }, [wanted, isThere]);
};
