import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isForSystem } from '@/core/links/for-system';
import { useRouteParams } from '@/core/navigation/navigation';
import { useWebViewBridgeRPC } from '@/core/web/use-web-view-bridge';
import { links } from '@/device/links';
import { originOf } from '@/device/origin';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { COLORS } from '@/ui/theme/tokens';

/** Chat application. Receives the session once its page is ready. */
export function LibreChat() {
  const { uri = '', title = '模型体验中心', payload } = useRouteParams<'LibreChat'>();
  const { WebView, webViewRef, onMessage, register, emit } = useWebViewBridgeRPC(uri);
  const [loading, setLoading] = useState(true);

  useEffect(
    () => register('LIBRECHAT_READY', () => emit('LIBRECHAT_CONFIG', payload)),
    [register, emit, payload],
  );

  return (
    <SafeAreaViewPage
      backgroundColor="#fff"
      topNavBarProps={{ title, backgroundColor: COLORS.page }}
    >
      <View style={[styles.page, loading && styles.hidden]}>
        <WebView
          ref={webViewRef}
          address={uri}
          label={title}
          autoplay
          mixedContent
          cache={false}
          shouldOpen={address => {
            if (address === 'about:blank' || originOf(address) === originOf(uri)) return true;
            // other sites open in the system browser, as this page has access to the session
            if (isForSystem(address)) void links.open(address);
            return false;
          }}
          onMessage={onMessage}
          onLoad={() => setLoading(false)}
          onError={() => setLoading(false)}
        />
      </View>
      {loading && (
        <View style={StyleSheet.absoluteFill}>
          <Loading fill text="加载中..." textColor={COLORS.textTertiary} />
        </View>
      )}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 }, hidden: { opacity: 0 } });
