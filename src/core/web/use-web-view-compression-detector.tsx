import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { BASE_WEBVIEW_URL } from '@/core/environments';
import { useDeviceStore, type CompressionSupport } from '@/core/stores/device';
import { checkStaticBrotliSupport } from './brotli-support';
import { useWebViewBridgeRPC } from './use-web-view-bridge';

const PAGE = `${BASE_WEBVIEW_URL}/#/check-webview-compression`;

type Result = { gz?: { ok?: boolean }; br?: { ok?: boolean } } | undefined;

/** A page that nobody sees tries both kinds of packed files. */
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
 * Knows which packed pages the web view can load: from an estimate at the first start, or from a probe
 * that somebody asks for.
 */
export const useWebViewCompressionDetector = () => {
  const { _hasHydrated: restored, compressionSupport, setCompressionSupport } = useDeviceStore();
  const [isDetecting, setIsDetecting] = useState(false);

  useEffect(() => {
    if (!restored || compressionSupport) return;
    void checkStaticBrotliSupport().then(brotli => {
      // a probe may have answered meanwhile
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
