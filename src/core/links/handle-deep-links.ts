import { WHITE_LIST_ROUTE_NAMES } from '@/core/navigation/navigation';
import { navigationRef, toRoute } from '@/core/navigation/ref';
import { closeOverlays } from '@/core/overlays/close-all';
import { useUserInfo } from '@/core/stores/session';
import { links } from '@/device/links';
import { linkTarget, type LinkTarget } from './deep-links';
import { isVisiting } from './visits';

/** Screens of the first steps, such as consent and login, which a link must not skip. */
const STARTING: readonly string[] = [...WHITE_LIST_ROUTE_NAMES, 'Preference'];

const isStarting = () => {
  if (!navigationRef.isReady()) return true;
  const [first] = navigationRef.getRootState()?.routes ?? [];
  return !first || STARTING.includes(first.name) || !useUserInfo.getState().token;
};

/**
 * Handles deep links that start the app or arrive while it is running. During the first steps, the latest link
 * is kept until the main screen opens.
 */
export const handleDeepLinks = () => {
  let waiting: LinkTarget | undefined;

  const open = () => {
    if (!waiting || isStarting()) return;
    const { screen, params } = waiting;
    waiting = undefined;
    links.forget();
    closeOverlays();
    navigationRef.dispatch(toRoute(screen, params));
  };
  const receive = (address: string) => {
    const target = linkTarget(address);
    const isHome = target?.screen === 'Tabbar' && target.params.screen === 'Home';
    if (isHome && isVisiting()) return links.forget();
    waiting = target ?? waiting;
    open();
  };

  // navigating inside a state listener would hide the first change from later listeners
  const openSoon = () => setTimeout(open);
  const stops = [links.subscribe(receive), navigationRef.addListener('state', openSoon)];
  void links.initial().then(address => {
    if (address && !waiting) receive(address);
  });
  return () => stops.forEach(stop => stop());
};
