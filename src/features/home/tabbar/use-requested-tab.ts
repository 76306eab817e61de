import { useEffect, useRef } from 'react';
import type { TabName } from '@/core/navigation/routes';

/**
 * Opens a tab requested by a link that was not available yet. Once the feature flags add the tab, it opens,
 * unless the user has left the home tab in the meantime.
 */
export const useRequestedTab = (
  requested: TabName | undefined,
  { isAvailable, isAtHome, open }: { isAvailable: boolean; isAtHome: boolean; open: () => void },
) => {
  const missing = useRef<TabName>(undefined);
  useEffect(() => {
    const wasMissing = requested !== undefined && missing.current === requested;
    missing.current = isAvailable ? undefined : requested;
    if (wasMissing && isAvailable && isAtHome) open();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- must not run again when the user switches tabs
  }, [requested, isAvailable]);
};
