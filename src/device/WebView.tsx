import { requireOptionalNativeModule } from 'expo';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Platform, StyleSheet, View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';
import { captureOnScreen } from './capture';
import { originOf } from './origin';
import type { WebViewProps } from './types';

/** On iOS the package clears nothing. The source is in modules/web-cache. */
const webCache = requireOptionalNativeModule<{ clear(): Promise<void> }>('WebCache');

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

const isWebAddress = (url: string) => /^(https?|about):/i.test(url);

export function WebView(props: WebViewProps) {
  const { ref, address, onMessage, onLoad, onError, onNavigate, shouldOpen, style, label } = props;
  const { script, autoplay, camera, fixed = false, cache = true, backgroundColor } = props;
  const { debuggable, mixedContent } = props;
  const view = useRef<NativeWebView>(null);
  const box = useRef<View>(null);
  const [round, setRound] = useState(0);
  const loaded = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(loaded.current), []);

  useImperativeHandle(ref, () => ({
    send: text => view.current?.injectJavaScript(within(address, deliver(text))),
    call: (name, text) => view.current?.injectJavaScript(within(address, hand(name, text))),
    run: code => view.current?.injectJavaScript(within(address, code)),
    reload: () => view.current?.reload(),
    goBack: () => view.current?.goBack(),
    goForward: () => view.current?.goForward(),
    clearCache: () => {
      if (Platform.OS === 'ios') void webCache?.clear();
      else view.current?.clearCache?.(true);
    },
    capture: () => captureOnScreen(box),
  }));

  return (
    <View ref={box} collapsable={false} style={[styles.box, { backgroundColor }, style]}>
      <NativeWebView
        key={round}
        ref={view}
        source={{ uri: address }}
        style={[styles.box, { backgroundColor: backgroundColor ?? 'transparent' }]}
        accessibilityLabel={label}
        // the package hands every other link to the system, without a question
        originWhitelist={shouldOpen ? ['*'] : ['https://*', 'http://*']}
        setSupportMultipleWindows={false}
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={!autoplay}
        mediaCapturePermissionGrantType={camera ? 'grantIfSameHostElsePrompt' : 'prompt'}
        // Android would let every page know where the app may know it
        geolocationEnabled={false}
        injectedJavaScriptBeforeContentLoaded={script}
        scrollEnabled={!fixed}
        bounces={!fixed}
        overScrollMode={fixed ? 'never' : 'always'}
        setBuiltInZoomControls={!fixed}
        scalesPageToFit={!fixed}
        automaticallyAdjustContentInsets={!fixed}
        mixedContentMode={mixedContent ? 'compatibility' : 'never'}
        // as everywhere in the app, the system's size of letters changes nothing
        textZoom={100}
        cacheEnabled={cache}
        cacheMode={cache ? 'LOAD_DEFAULT' : 'LOAD_NO_CACHE'}
        webviewDebuggingEnabled={debuggable}
        onMessage={({ nativeEvent }) =>
          onMessage?.({ data: nativeEvent.data, origin: originOf(nativeEvent.url) })
        }
        // on Android a page that fails is first said to have loaded
        onLoad={() => {
          clearTimeout(loaded.current);
          loaded.current = setTimeout(() => onLoad?.());
        }}
        onError={({ nativeEvent }) => {
          clearTimeout(loaded.current);
          onError?.(nativeEvent.description);
        }}
        onNavigationStateChange={({ url, title, canGoBack }) =>
          onNavigate?.({ address: url, title, canGoBack })
        }
        // a frame within the page is no way out of it
        onShouldStartLoadWithRequest={
          shouldOpen &&
          (({ url, isTopFrame }) => (isTopFrame === false ? isWebAddress(url) : shouldOpen(url)))
        }
        // a system that runs short of memory ends pages that nobody sees
        onContentProcessDidTerminate={() => view.current?.reload()}
        onRenderProcessGone={() => setRound(count => count + 1)}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { flex: 1 } });
