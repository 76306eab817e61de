import { useEffect, useRef } from 'react';
import { BASE_WEBVIEW_URL } from '@/core/environments';
import { log } from '@/core/log';
import { system } from '@/device/system';
import type { WebMessage, WebViewHandle } from '@/device/types/web-view';
import { WebView } from '@/device/WebView';
import { chartRenderQueue, type ChartMessage } from './render-queue';

const receive = ({ data }: WebMessage) => {
  try {
    chartRenderQueue.handleWebViewMessage(JSON.parse(data) as ChartMessage);
  } catch (error) {
    log('Failed to parse WebView message:', error);
  }
};

/** Wait before the web page is reloaded after a failure. */
const RETRY_DELAY_MS = 10_000;

/** Hidden web view that renders the charts. Mount it once, before the first chart. */
export function GlobalChartRenderer() {
  const view = useRef<WebViewHandle>(null);
  const retry = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    chartRenderQueue.setWebViewRef(text => {
      // the page listens to messages on iOS, but exposes a function on Android
      if (system.os === 'android') view.current?.call('handleRNMessage', text);
      else view.current?.send(text);
    });
    return () => {
      clearTimeout(retry.current);
      chartRenderQueue.setWebViewRef(undefined);
      chartRenderQueue.setWebViewReady(false);
    };
  }, []);

  return (
    <WebView
      ref={view}
      address={`${BASE_WEBVIEW_URL}/#/trend-chart`}
      onLoad={() => chartRenderQueue.setWebViewReady(true)}
      onError={() => {
        clearTimeout(retry.current);
        retry.current = setTimeout(() => view.current?.reload(), RETRY_DELAY_MS);
      }}
      onMessage={receive}
      style={{
        position: 'absolute',
        flexGrow: 0,
        left: -1000,
        top: -1000,
        width: 1,
        height: 1,
        opacity: 0,
      }}
    />
  );
}
