import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { canShowPage } from '@/core/links/can-show-page';
import { isForSystem } from '@/core/links/for-system';
import { links } from '@/device/links';
import { originOf } from '@/device/origin';
import type { WebViewHandle, WebViewProps } from '@/device/types/web-view';
import { WebView } from '@/device/WebView';
import { useTranslation } from '@/localisation/i18n';
import { Loading } from '@/ui/Loading';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';

type Props = Omit<WebViewProps, 'onMessage' | 'shouldOpen'> & {
  /** Receives messages from pages of the same origin as `address`. Others are ignored. */
  onMessage?: (data: string) => void;
  /** Where links to other origins open: in the system's browser (default) or in this view. */
  otherOrigins?: 'browser' | 'here';
};

const isWeb = (address: string) => /^https?:/i.test(address);

/** Web view with a loading animation and an error page with a reload button. */
export function WebPage({ ref, onMessage, otherOrigins = 'browser', ...view }: Props) {
  const { t } = useTranslation();
  const { bg } = useTheme();
  const { address } = view;
  const origin = originOf(address);
  const page = useRef<WebViewHandle>(null);
  const [state, setState] = useState<'loading' | 'loaded' | 'failed'>('loading');
  useImperativeHandle(ref, () => page.current as WebViewHandle);

  const isLoading = state === 'loading';

  const shouldOpen = (target: string) => {
    // pages open their own iframes with this address
    if (target === 'about:blank') return true;
    if (isWeb(target) && originOf(target) === origin) return true;
    if (otherOrigins === 'here' && canShowPage(target)) return true;
    if (isForSystem(target)) void links.open(target);
    return false;
  };

  const reload = () => {
    setState('loading');
    page.current?.reload();
  };

  return (
    <View style={[styles.box, view.style]}>
      <WebView
        backgroundColor={bg.bgColorPrimary}
        {...view}
        ref={page}
        style={StyleSheet.absoluteFill}
        shouldOpen={shouldOpen}
        onMessage={message => {
          if (message.origin === origin) onMessage?.(message.data);
        }}
        onLoad={() => {
          setState('loaded');
          view.onLoad?.();
        }}
        onError={description => {
          setState('failed');
          view.onError?.(description);
        }}
      />
      {isLoading && (
        <View
          style={[styles.cover, { backgroundColor: view.backgroundColor ?? bg.bgColorPrimary }]}
        >
          <Loading
            fill
            text={t('loading.loading')}
            // readable on any background
            textColor={view.backgroundColor && COLORS.textTertiary}
          />
        </View>
      )}
      {state === 'failed' && (
        <View style={[styles.cover, { backgroundColor: bg.bgColorPrimary }]}>
          <LottieEmpty
            text={t('error.networkError')}
            onPress={reload}
            containerStyle={styles.box}
          />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  box: { flex: 1 },
  cover: { ...StyleSheet.absoluteFill, zIndex: 1 },
});
