import type { Ref } from 'react';
import { isProd, isSingapore } from '@/core/environments';
import { log } from '@/core/log';
import { links } from '@/device/links';
import { originOf } from '@/device/origin';
import type { WebMessage, WebViewHandle } from '@/device/types/web-view';
import { WebView } from '@/device/WebView';
import { notice } from './notice';
import { parseMessage } from './transport';

type Props = {
  ref: Ref<WebViewHandle>;
  url: string;
  label: string;
  /** Called whenever the page reports that the Unity engine has loaded. */
  onUnityLoaded: () => void;
  /** Called for all other messages. */
  onUnityMessage: (action: unknown, message: unknown) => void;
};

type Received = { action?: unknown; type?: unknown; message?: unknown };

const DEBUGGABLE = __DEV__ || !(isProd || isSingapore);

/** Web view with a game page. Messages are only accepted from the origin of `url`. */
export function UnityBridgeView(props: Props) {
  const { ref, url, label, onUnityLoaded, onUnityMessage } = props;
  const handleMessage = ({ data, origin }: WebMessage) => {
    if (originOf(origin) !== originOf(url)) return;
    try {
      const received = parseMessage(data) as Received;
      const action = received.action || received.type;
      const { message } = received;
      if (action === 'unityLoaded' || action === 'unity_ready') onUnityLoaded();
      else if (action === 'unityError' || action === 'unity_error') notice('Unity错误', message);
      else onUnityMessage(action, message);
    } catch (failure) {
      log('Unreadable message from the game page:', failure);
    }
  };

  /** Links to other origins open in the system browser, which has no access to the bridge. */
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
      onMessage={handleMessage}
      onError={description => notice('WebView错误', description)}
      shouldOpen={shouldOpen}
    />
  );
}
