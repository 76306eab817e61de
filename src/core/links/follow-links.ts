import { WHITE_LIST_ROUTE_NAMES } from '@/core/navigation/navigation';
import { navigationRef, toRoute } from '@/core/navigation/ref';
import { closeOverlays } from '@/core/overlays/close-all';
import { useUserInfo } from '@/core/stores/session';
import { links } from '@/device/links';
import { linkTarget, type LinkTarget } from './deep-links';
import { isVisiting } from './visits';

/** Consent, a forced update, the login and the first choice of content: nothing passes them by. */
const STARTING: readonly string[] = [...WHITE_LIST_ROUTE_NAMES, 'Preference'];

const isStarting = () => {
  if (!navigationRef.isReady()) return true;
  const [first] = navigationRef.getRootState()?.routes ?? [];
  return !first || STARTING.includes(first.name) || !useUserInfo.getState().token;
};

/**
 * Opens the links that start the app or reach it while it runs. One that comes too early waits for the
 * main screen; a newer one takes its place.
 */
export const followLinks = () => {
  let waiting: LinkTarget | undefined;

  const open = () => {
    if (!waiting || isStarting()) return;
    const { screen, params } = waiting;
    waiting = undefined;
    closeOverlays();
    navigationRef.dispatch(toRoute(screen, params));
  };
  const receive = (address: string) => {
    const target = linkTarget(address);
    const isHome = target?.screen === 'Tabbar' && target.params.screen === 'Home';
    if (isHome && isVisiting()) return;
    waiting = target ?? waiting;
    open();
  };

  // a move out of a move would hide the first from whoever listens after us
  const openSoon = () => setTimeout(open);
  const stops = [links.subscribe(receive), navigationRef.addListener('state', openSoon)];
  void links.initial().then(address => {
    if (address && !waiting) receive(address);
  });
  return () => stops.forEach(stop => stop());
};
