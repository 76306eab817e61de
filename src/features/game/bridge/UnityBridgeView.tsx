import type { Ref } from 'react';
import { isProd, isSingapore } from '@/core/environments';
import { log } from '@/core/log';
import { links } from '@/device/links';
import { originOf } from '@/device/origin';
import type { WebMessage, WebViewHandle } from '@/device/types';
import { WebView } from '@/device/WebView';
import { notice } from './notice';
import { parseMessage } from './transport';

type Props = {
  ref: Ref<WebViewHandle>;
  url: string;
  label: string;
  /** Each time the page says that its engine is there. */
  onUnityLoaded: () => void;
  /** Everything else that the page says. */
  onUnityMessage: (action: unknown, message: unknown) => void;
};

type Received = { action?: unknown; type?: unknown; message?: unknown };

const DEBUGGABLE = __DEV__ || !(isProd || isSingapore);

/** The page of a game. It speaks to the app only while it stands where the game comes from. */
export function UnityBridgeView(props: Props) {
  const { ref, url, label, onUnityLoaded, onUnityMessage } = props;
  const take = ({ data, origin }: WebMessage) => {
    if (originOf(origin) !== originOf(url)) return;
    try {
      const received = parseMessage(data) as Received;
      const action = received.action || received.type;
      const { message } = received;
      if (action === 'unityLoaded' || action === 'unity_ready') onUnityLoaded();
      else if (action === 'unityError' || action === 'unity_error') notice('Unity错误', message);
      else onUnityMessage(action, message);
    } catch (failure) {
      log('The page of the game sent what cannot be read:', failure);
    }
  };

  /** A link out of the game belongs into the browser, which has none of the game's rights. */
  const shouldOpen = (address: string) => {
    if (originOf(address) === originOf(url)) return true;
    if (/^https?:/i.test(address)) void links.open(address);
    return false;
  };

  if (!/^https?:/i.test(url)) return null;
  return (
    <WebView
      ref={ref}
      address={url}
      label={label}
      camera
      fixed
      autoplay
      mixedContent
      backgroundColor="#000000"
      debuggable={DEBUGGABLE}
      onMessage={take}
      onError={description => notice('WebView错误', description)}
      shouldOpen={shouldOpen}
    />
  );
}
