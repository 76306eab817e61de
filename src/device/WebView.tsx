import { useImperativeHandle, useRef } from 'react';
import { WebView as NativeWebView } from 'react-native-webview';
import type { WebViewProps } from './types';

const originOf = (address: string) => /^[a-z][a-z0-9+.-]*:\/\/[^/?#]*/i.exec(address)?.[0] ?? '';

export function WebView(props: WebViewProps) {
  const { ref, address, onMessage, onLoad, onError, onNavigate, shouldOpen, style, label } = props;
  const view = useRef<NativeWebView>(null);

  useImperativeHandle(ref, () => ({
    send: text => {
      const event = `new MessageEvent('message', { data: ${JSON.stringify(text)} })`;
      view.current?.injectJavaScript(`window.dispatchEvent(${event}); true;`);
    },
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
