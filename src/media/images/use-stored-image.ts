import { useEffect, useState } from 'react';
import { useRowKey } from '@/core/hooks/row-state';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { log } from '@/core/log';
import { acquireMinioImage, forgetMinioImage, knownAddress } from './acquire';
import { isMinioImageCancelledError } from './cancelled';

type Loaded = {
  /** Path or URL of the image in the file service. */
  url: string;
  /** Address to display it from; empty if it failed to load. */
  address: string;
  /** The address can't be displayed, for example because the file is damaged. */
  broken?: boolean;
  /** Key of the list row that it was loaded for. */
  row?: string;
};

/**
 * Loads an image from the file service while its screen is focused. A loaded image stays when the screen
 * loses the focus; an unfinished download is cancelled if no other component needs it.
 */
export function useStoredImage(url: string | undefined) {
  const focused = useScreenFocus();
  const row = useRowKey();
  const [loaded, setLoaded] = useState<Loaded>();
  /** URL requested last. It counts as loading while another screen covers this one, too. */
  const [requested, setRequested] = useState<string>();

  // displays cached images in the first render, without a loading indicator
  if (url && loaded?.url !== url) {
    const address = knownAddress(url);
    if (address) setLoaded({ url, address, row });
  }
  const settled = loaded?.url === url;
  const address = (settled && loaded?.address) || '';
  const shown = address !== '';

  useEffect(() => {
    if (!url || !focused || shown) return;
    // clears an earlier failure before the retry
    setLoaded(old => (old?.url === url ? undefined : old));
    setRequested(url);
    let current = true;
    const finish = (address: string) => current && setLoaded({ url, address, row });
    const { promise, release } = acquireMinioImage(url);
    promise.then(finish, error => !isMinioImageCancelledError(error) && finish(''));
    return () => {
      current = false;
      release();
    };
  }, [url, focused, shown, row]);

  // retries a broken image only when the user returns: an immediate retry could loop on a damaged file
  useEffect(() => {
    if (!focused) setLoaded(old => (old?.broken ? undefined : old));
  }, [focused]);

  return {
    /** Reports that the address can't be displayed. The image is downloaded again when the user returns. */
    onBroken: () => {
      if (!loaded) return;
      setLoaded({ ...loaded, broken: true });
      forgetMinioImage(loaded.url).catch(problem =>
        log('Failed to remove a broken image from the cache', problem),
      );
    },
    /** Address of the current image; empty until it has loaded. */
    address,
    loading: Boolean(url) && !settled && (focused || requested === url),
    /** Like `address`, but after a change of the URL the old image until the new one has loaded. */
    lastAddress: address || (loaded?.row === row && loaded?.address) || '',
  };
}
