import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import { useEffect, type PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { handleDeepLinks } from '@/core/links/handle-deep-links';
import { handleBackButton } from '@/core/navigation/back-button';
import { navigationRef } from '@/core/navigation/ref';
import { AnalyticsProvider, PostHog } from '@/core/services/analytics';
import { useUserInfo } from '@/core/stores/session';
import { useWebViewCompressionDetector } from '@/core/web/use-web-view-compression-detector';
import { setPageLanguage } from '@/device/page-language';
import { PaymentModalContainer } from '@/features/wallet/cashier/PaymentModalContainer';
import { useTranslation } from '@/localisation/i18n';
import { ImagePreview } from '@/media/preview/ImagePreview';
import { PhotoCropper } from '@/media/upload/crop/PhotoCropper';
import { ActionSheetProvider } from '@/ui/overlays/ActionSheetProvider';
import { MyAlertContainer } from '@/ui/overlays/Alert';
import { MessageBoxContainer } from '@/ui/overlays/MessageBox';
import { OverlayHost } from '@/ui/overlays/Overlay';
import { ToastContainer } from '@/ui/overlays/ToastContainer';
import { TotpPopupContainer } from '@/ui/overlays/TotpPopup';
import { VersionUpdateProvider } from '@/ui/overlays/VersionUpdateProvider';
import { ThemeProvider } from '@/ui/theme/theme';
import { TOKENS } from '@/ui/theme/tokens';
import { clearDataOnLogout } from './clear-data-on-logout';
import { HotUpdateProvider } from './HotUpdateProvider';
import { useConsentedServices } from './use-consented-services';

/** The background is visible during screen transitions. */
const NAVIGATION_THEME = {
  ...DarkTheme,
  colors: { ...DarkTheme.colors, background: TOKENS.dark.colors.bg.bgColorPrimary },
};

let captured: object | undefined;

/** Sends a screen view to analytics when the current screen, tab or its parameters have changed. */
const captureScreen = () => {
  const route = navigationRef.getCurrentRoute();
  if (!route || route === captured) return;
  captured = route;
  const { user } = useUserInfo.getState();
  PostHog.screen(route.name, { userId: user?.id ?? '', nickName: user?.nickname ?? '' });
};

/** Providers and app-wide overlays around all screens. `onReady` is called when the first screen has rendered. */
export function AppProviders({ onReady, children }: PropsWithChildren<{ onReady: () => void }>) {
  useEffect(handleDeepLinks, []);
  useEffect(handleBackButton, []);
  useEffect(clearDataOnLogout, []);
  useConsentedServices();
  const { language } = useTranslation();
  useEffect(() => setPageLanguage(language === 'zh' ? 'zh-CN' : 'en'), [language]);
  const { CompressionDetector } = useWebViewCompressionDetector();

  return (
    <GestureHandlerRootView style={styles.fill}>
      <KeyboardProvider statusBarTranslucent navigationBarTranslucent>
        <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.fill}>
          <ThemeProvider>
            <ActionSheetProvider>
              <VersionUpdateProvider>
                <HotUpdateProvider>
                  <NavigationContainer
                    ref={navigationRef}
                    theme={NAVIGATION_THEME}
                    onReady={onReady}
                    onStateChange={captureScreen}
                  >
                    <AnalyticsProvider>
                      <OverlayHost>{children}</OverlayHost>
                      <MyAlertContainer />
                      <MessageBoxContainer />
                      <PaymentModalContainer />
                      <ImagePreview />
                      <PhotoCropper />
                      <TotpPopupContainer />
                      <ToastContainer />
                      {CompressionDetector}
                    </AnalyticsProvider>
                  </NavigationContainer>
                </HotUpdateProvider>
              </VersionUpdateProvider>
            </ActionSheetProvider>
          </ThemeProvider>
        </SafeAreaProvider>
      </KeyboardProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
