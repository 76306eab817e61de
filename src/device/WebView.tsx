import { useImperativeHandle, useRef } from 'react';
import { Platform } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { originOf } from './origin';
import type { WebViewProps } from './types';

/** Runs in the page: it may have led elsewhere by the time a text arrives. */
const within = (address: string, script: string) => `
  if (location.origin === ${JSON.stringify(originOf(address))}) {
    ${script}
  }
  true;`;

/** Pages listen where the web view's own messages arrive, which differs between the systems. */
const deliver = (text: string) =>
  `${Platform.OS === 'android' ? 'document' : 'window'}.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} }));`;

const hand = (name: string, text: string) =>
  `if (window.${name}) window.${name}(${JSON.stringify(text)});`;

export function WebView(props: WebViewProps) {
  const { ref, address, onMessage, onLoad, onError, onNavigate, shouldOpen, style, label } = props;
  const view = useRef<NativeWebView>(null);

  useImperativeHandle(ref, () => ({
    send: text => view.current?.injectJavaScript(within(address, deliver(text))),
    call: (name, text) => view.current?.injectJavaScript(within(address, hand(name, text))),
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
  }));

  return (
    <NativeWebView
      ref={view}
      source={{ uri: address }}
      style={style}
      accessibilityLabel={label}
      originWhitelist={['https://*', 'http://*']}
      allowsInlineMediaPlayback
      onMessage={({ nativeEvent }) =>
        onMessage?.({ data: nativeEvent.data, origin: originOf(nativeEvent.url) })
      }
      onLoadEnd={onLoad}
      onError={({ nativeEvent }) => onError?.(nativeEvent.description)}
      onNavigationStateChange={({ url, title, canGoBack }) =>
        onNavigate?.({ address: url, title, canGoBack })
      }
      onShouldStartLoadWithRequest={shouldOpen && (({ url }) => shouldOpen(url))}
    />
  );
}
