import { useEffect, useState } from 'react';
import { useRowKey } from '@/core/hooks/row-state';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { log } from '@/core/log';
import { acquireMinioImage, forgetMinioImage, knownAddress } from './acquire';
import { isMinioImageCancelledError } from './cancelled';

type Loaded = {
  /** The stored image that the address belongs to. */
  url: string;
  /** Empty when it could not be loaded. */
  address: string;
  /** The address shows nothing. */
  broken?: boolean;
  /** The row of a list that showed it. */
  row?: string;
};

/**
 * Loads a stored image while its screen is on show. What has come stays, also while another screen covers
 * it; a download that nobody waits for any more ends.
 */
export function useStoredImage(url: string | undefined) {
  const focused = useScreenFocus();
  const row = useRowKey();
  const [loaded, setLoaded] = useState<Loaded>();
  /** What was asked for last: its dots stay while another screen covers it. */
  const [awaited, setAwaited] = useState<string>();

  // in a list that recycles its rows, a picture from the cache shows without anything before it
  if (url && loaded?.url !== url) {
    const address = knownAddress(url);
    if (address) setLoaded({ url, address, row });
  }
  const came = loaded?.url === url;
  const address = (came && loaded?.address) || '';
  const shown = address !== '';

  useEffect(() => {
    if (!url || !focused || shown) return;
    // a picture that failed before gets another try
    setLoaded(old => (old?.url === url ? undefined : old));
    setAwaited(url);
    let current = true;
    const take = (address: string) => current && setLoaded({ url, address, row });
    const { promise, release } = acquireMinioImage(url);
    promise.then(take, error => !isMinioImageCancelledError(error) && take(''));
    return () => {
      current = false;
      release();
    };
  }, [url, focused, shown, row]);

  // not before the user comes back: what the server sends may show nothing either
  useEffect(() => {
    if (!focused) setLoaded(old => (old?.broken ? undefined : old));
  }, [focused]);

  return {
    /** Tells that the picture cannot be shown. It is loaded anew when the user comes back to the screen. */
    onBroken: () => {
      if (!loaded) return;
      setLoaded({ ...loaded, broken: true });
      forgetMinioImage(loaded.url).catch(problem =>
        log('A broken picture stays in the cache', problem),
      );
    },
    /** What to show for the present url; empty while there is none. */
    address,
    loading: Boolean(url) && !came && (focused || awaited === url),
    /** What came last: after a change of the url still the old picture, unless another record stands there. */
    lastAddress: address || (loaded?.row === row && loaded?.address) || '',
  };
}
