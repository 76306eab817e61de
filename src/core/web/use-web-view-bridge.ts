import { createRef, useEffect, useState } from 'react';
import type { WebViewHandle } from '@/device/types/web-view';
import { WebView } from '@/device/WebView';
import { createBridge } from './bridge';

const createScreenBridge = () => {
  const webViewRef = createRef<WebViewHandle>();
  return { webViewRef, ...createBridge(text => webViewRef.current?.send(text)) };
};

/**
 * Message bridge to a web page of the platform. The screen must render `WebView` with `webViewRef` and `onMessage`;
 * messages sent before that are lost.
 */
export function useWebViewBridgeRPC(address: string) {
  const [{ trust, ...bridge }] = useState(createScreenBridge);
  useEffect(() => trust(address), [trust, address]);
  return { WebView, ...bridge };
}
