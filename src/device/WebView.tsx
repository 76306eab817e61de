import { requireOptionalNativeModule } from 'expo';
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react';
import { Platform, StyleSheet, View, type ViewProps } from 'react-native';
import { KeyboardAvoidingView } from 'react-native-keyboard-controller';
import { WebView as NativeWebView } from 'react-native-webview';
import { captureOnScreen } from './capture';
import { originOf } from './origin';
import type { WebViewProps } from './types/web-view';

/** Clears the cache on iOS, where the package does nothing. Source: modules/web-cache */
const webCache = requireOptionalNativeModule<{ clear(): Promise<void> }>('WebCache');

/** Checks the origin inside the page, which may have navigated away before the script runs. */
const ifSameOrigin = (address: string, script: string) => `
  if (location.origin === ${JSON.stringify(originOf(address))}) {
    ${script}
  }
  true;`;

/**
 * Dispatches the event where pages expect messages of a web view, which differs between the
 * systems.
 */
const dispatchMessage = (text: string) =>
  `${Platform.OS === 'android' ? 'document' : 'window'}.dispatchEvent(new MessageEvent('message', { data: ${JSON.stringify(text)} }));`;

const callFunction = (name: string, text: string) =>
  `if (window.${name}) window.${name}(${JSON.stringify(text)});`;

const isWebAddress = (url: string) => /^(https?|about):/i.test(url);

type FrameProps = ViewProps & { ref: Ref<View>; fixed: boolean };

/**
 * Frame of a page that ends above the keyboard. iOS and recent Android web views scroll to the focused field
 * by themselves, older ones leave it covered. Games make room for the keyboard themselves.
 */
function Frame({ fixed, ...rest }: FrameProps) {
  if (fixed || Platform.OS === 'ios') return <View {...rest} />;
  return <KeyboardAvoidingView behavior="padding" automaticOffset {...rest} />;
}

export function WebView(props: WebViewProps) {
  const { ref, address, onMessage, onLoad, onError, onNavigate, shouldOpen, style, label } = props;
  const { script, autoplay, camera, fixed = false, cache = true, backgroundColor } = props;
  const { debuggable, mixedContent } = props;
  const view = useRef<NativeWebView>(null);
  const box = useRef<View>(null);
  const [loadCount, setLoadCount] = useState(0);
  const loadTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(loadTimer.current), []);

  useImperativeHandle(ref, () => ({
    send: text => view.current?.injectJavaScript(ifSameOrigin(address, dispatchMessage(text))),
    call: (name, text) =>
      view.current?.injectJavaScript(ifSameOrigin(address, callFunction(name, text))),
    run: code => view.current?.injectJavaScript(ifSameOrigin(address, code)),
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
    <Frame
      ref={box}
      fixed={fixed}
      collapsable={false}
      style={[styles.box, { backgroundColor }, style]}
    >
      <NativeWebView
        key={loadCount}
        ref={view}
        source={{ uri: address }}
        style={[styles.box, { backgroundColor: backgroundColor ?? 'transparent' }]}
        accessibilityLabel={label}
        // links outside the whitelist go straight to the system, without a call of shouldOpen
        originWhitelist={shouldOpen ? ['*'] : ['https://*', 'http://*']}
        setSupportMultipleWindows={false}
        allowsInlineMediaPlayback
        mediaPlaybackRequiresUserAction={!autoplay}
        mediaCapturePermissionGrantType={camera ? 'grantIfSameHostElsePrompt' : 'prompt'}
        // on Android every page would get the position without a prompt
        geolocationEnabled={false}
        injectedJavaScriptBeforeContentLoaded={script}
        scrollEnabled={!fixed}
        bounces={!fixed}
        overScrollMode={fixed ? 'never' : 'always'}
        setBuiltInZoomControls={!fixed}
        scalesPageToFit={!fixed}
        automaticallyAdjustContentInsets={!fixed}
        mixedContentMode={mixedContent ? 'compatibility' : 'never'}
        // ignores the system's font size, like the rest of the app
        textZoom={100}
        cacheEnabled={cache}
        cacheMode={cache ? 'LOAD_DEFAULT' : 'LOAD_NO_CACHE'}
        webviewDebuggingEnabled={debuggable}
        onMessage={({ nativeEvent }) =>
          onMessage?.({ data: nativeEvent.data, origin: originOf(nativeEvent.url) })
        }
        // Android reports a failed page as loaded first, so onLoad waits for a possible error
        onLoad={() => {
          clearTimeout(loadTimer.current);
          loadTimer.current = setTimeout(() => onLoad?.());
        }}
        onError={({ nativeEvent }) => {
          clearTimeout(loadTimer.current);
          onError?.(nativeEvent.description);
        }}
        onNavigationStateChange={({ url, title, canGoBack }) =>
          onNavigate?.({ address: url, title, canGoBack })
        }
        // frames inside the page may load any web address
        onShouldStartLoadWithRequest={
          shouldOpen &&
          (({ url, isTopFrame }) => (isTopFrame === false ? isWebAddress(url) : shouldOpen(url)))
        }
        // reload pages whose process the system has ended to free memory
        onContentProcessDidTerminate={() => view.current?.reload()}
        onRenderProcessGone={() => setLoadCount(count => count + 1)}
      />
    </Frame>
  );
}

const styles = StyleSheet.create({ box: { flex: 1 } });
