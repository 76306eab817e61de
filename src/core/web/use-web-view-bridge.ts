import { createRef, useEffect, useState } from 'react';
import type { WebViewHandle } from '@/device/types';
import { WebView } from '@/device/WebView';
import { createBridge } from './bridge';

const createScreenBridge = () => {
  const webViewRef = createRef<WebViewHandle>();
  return { webViewRef, ...createBridge(text => webViewRef.current?.send(text)) };
};

/**
 * Connects a screen with the platform's page at `address`. The screen draws `WebView` with `webViewRef`
 * and `onMessage`; nothing is sent before it is there.
 */
export function useWebViewBridgeRPC(address: string) {
  const [{ trust, ...bridge }] = useState(createScreenBridge);
  useEffect(() => trust(address), [trust, address]);
  return { WebView, ...bridge };
}
