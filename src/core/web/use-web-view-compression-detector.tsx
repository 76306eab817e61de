import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BASE_WEBVIEW_URL } from '@/core/environments';
import { useDeviceStore, type CompressionSupport } from '@/core/stores/device';
import { checkStaticBrotliSupport } from './brotli-support';
import { useWebViewBridgeRPC } from './use-web-view-bridge';

const PAGE = `${BASE_WEBVIEW_URL}/#/check-webview-compression`;

type Result = { gz?: { ok?: boolean }; br?: { ok?: boolean } } | undefined;

/** Hidden web page that tests both compression formats. */
function CompressionDetector({ onResult }: { onResult: (support: CompressionSupport) => void }) {
  const { webViewRef, WebView, register, onMessage, clean } = useWebViewBridgeRPC(PAGE);

  useEffect(() => {
    register<Result>('result', result =>
      onResult({ gzip: result?.gz?.ok === true, brotli: result?.br?.ok === true }),
    );
    return clean;
  }, [register, clean, onResult]);

  return (
    <View style={styles.hidden} pointerEvents="none" aria-hidden>
      <WebView ref={webViewRef} address={PAGE} onMessage={onMessage} />
    </View>
  );
}

/**
 * Compression formats that the web view supports: estimated from its version at first, or tested with a hidden page
 * after calling `startDetection`.
 */
export const useWebViewCompressionDetector = () => {
  const { _hasHydrated: restored, compressionSupport, setCompressionSupport } = useDeviceStore();
  const [isDetecting, setIsDetecting] = useState(false);

  useEffect(() => {
    if (!restored || compressionSupport) return;
    void checkStaticBrotliSupport().then(brotli => {
      // keep the result of a test that has finished in the meantime
      if (!useDeviceStore.getState().compressionSupport)
        setCompressionSupport({ gzip: true, brotli });
    });
  }, [restored, compressionSupport, setCompressionSupport]);

  const startDetection = () => {
    setCompressionSupport(null);
    setIsDetecting(true);
  };
  const finish = (support: CompressionSupport) => {
    setCompressionSupport(support);
    setIsDetecting(false);
  };
  return {
    result: compressionSupport,
    isDetecting,
    startDetection,
    CompressionDetector: isDetecting ? <CompressionDetector onResult={finish} /> : null,
  };
};

const styles = StyleSheet.create({
  hidden: { position: 'absolute', left: -9999, top: -9999, width: 0, height: 0, opacity: 0 },
});
