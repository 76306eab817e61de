import { useLayoutEffect, useState } from 'react';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { acquireMinioImage, knownAddress } from './acquire';
import { isMinioImageCancelledError } from './cancelled';

type Loaded = {
  /** The stored picture that the address belongs to. */
  url: string;
  /** Empty when it could not be loaded. */
  address: string;
};

export type StoredPicture = {
  /** What to show for the present url; empty while there is none. */
  address: string;
  loading: boolean;
  /** What came last: after a change of the url still the old picture. */
  lastAddress: string;
};

const known = (url: string | undefined): Loaded | undefined => {
  const address = url && knownAddress(url);
  return address ? { url, address } : undefined;
};

/**
 * Loads a stored picture while its screen is on show. What has come stays, also while another screen covers
 * it; a download that nobody waits for any more ends.
 */
export function useStoredPicture(url: string | undefined): StoredPicture {
  const focused = useScreenFocus();
  const [loaded, setLoaded] = useState(() => known(url));
  const [awaited, setAwaited] = useState<string>();

  // before anything is drawn, so that a picture from the cache shows at once
  useLayoutEffect(() => {
    if (!url || !focused) return;
    const take = (address: string) =>
      setLoaded(old => (old?.url === url && old.address === address ? old : { url, address }));

    const address = knownAddress(url);
    if (address) return take(address);
    // a picture that failed before gets another try
    setLoaded(old => (old?.url === url && !old.address ? undefined : old));
    setAwaited(url);
    let current = true;
    const { promise, release } = acquireMinioImage(url);
    promise.then(
      address => current && take(address),
      error => current && !isMinioImageCancelledError(error) && take(''),
    );
    return () => {
      current = false;
      release();
    };
  }, [url, focused]);

  const came = loaded?.url === url;
  return {
    address: (came && loaded?.address) || '',
    loading: Boolean(url) && awaited === url && !came,
    lastAddress: loaded?.address ?? '',
  };
}
