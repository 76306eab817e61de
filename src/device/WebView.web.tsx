import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { captureView } from './capture';
import type { WebViewProps } from './types/web-view';

/** Function that the web views of phones add to every page. */
const MESSAGE_FUNCTION = `window.ReactNativeWebView ??= {
  postMessage: text => window.parent.postMessage(text, '*'),
};`;

/** Content of the frame, which browsers only expose for pages of the same origin. */
const contentOf = (frame: HTMLIFrameElement | null) =>
  (frame?.contentDocument?.body ?? null) as unknown as View | null;

const runIn = (frame: HTMLIFrameElement | null, code: string) => {
  try {
    const page = frame?.contentWindow as (Window & { eval: typeof eval }) | null | undefined;
    page?.eval(`${MESSAGE_FUNCTION}${code}`);
  } catch (error) {
    console.warn('The browser can only run scripts in same-origin pages:', error);
  }
};

/** Iframe with the interface of the phones' web view. */
export function WebView(props: WebViewProps) {
  const { ref, address, onMessage, onLoad, onNavigate, shouldOpen, style, label, backgroundColor } =
    props;
  const box = useRef<View>(null);
  const frame = useRef<HTMLIFrameElement>(null);
  const [loadCount, setLoadCount] = useState(0);

  const send = (text: string) =>
    frame.current?.contentWindow?.postMessage(text, new URL(address).origin);
  useImperativeHandle(ref, () => ({
    send,
    call: (_, text) => send(text),
    run: code => runIn(frame.current, code),
    reload: () => setLoadCount(count => count + 1),
    goBack: () => window.history.back(),
    goForward: () => window.history.forward(),
    clearCache: () => setLoadCount(count => count + 1),
    capture: () => captureView({ current: contentOf(frame.current) ?? box.current }),
  }));

  const receive = useEffectEvent((event: MessageEvent) => {
    if (event.source !== frame.current?.contentWindow || typeof event.data !== 'string') return;
    onMessage?.({ data: event.data, origin: event.origin });
  });
  useEffect(() => {
    const listener = (event: MessageEvent) => receive(event);
    window.addEventListener('message', listener);
    return () => window.removeEventListener('message', listener);
  }, []);

  if (shouldOpen && !shouldOpen(address)) return <View style={style} />;
  return (
    <View ref={box} style={[styles.box, { backgroundColor }, style]}>
      <iframe
        key={loadCount}
        ref={frame}
        src={address}
        title={label ?? address}
        allow="camera; microphone; autoplay; fullscreen"
        style={{ border: 0, width: '100%', height: '100%' }}
        onLoad={() => {
          onLoad?.();
          onNavigate?.({ address, title: label ?? '', canGoBack: false });
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1 } });
