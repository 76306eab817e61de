import { DarkTheme, NavigationContainer } from '@react-navigation/native';
import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { GestureHandlerRootView } from 'react-native-gesture-handler';
import { KeyboardProvider } from 'react-native-keyboard-controller';
import { SafeAreaProvider } from 'react-native-safe-area-context';
import { navigationRef } from '@/core/navigation/ref';
import { ActionSheetProvider } from '@/ui/overlays/ActionSheetProvider';
import { MyAlertContainer } from '@/ui/overlays/Alert';
import { MessageBoxContainer } from '@/ui/overlays/MessageBox';
import { OverlayHost } from '@/ui/overlays/Overlay';
import { ToastContainer } from '@/ui/overlays/ToastContainer';
import { TotpPopupContainer } from '@/ui/overlays/TotpPopup';
import { ThemeProvider } from '@/ui/theme/theme';

export function AppProviders({ children }: PropsWithChildren) {
  return (
    <GestureHandlerRootView style={styles.fill}>
      <KeyboardProvider>
        <SafeAreaProvider style={styles.fill}>
          <ThemeProvider>
            <ActionSheetProvider>
              <NavigationContainer ref={navigationRef} theme={DarkTheme}>
                <OverlayHost>{children}</OverlayHost>
                <MyAlertContainer />
                <MessageBoxContainer />
                <TotpPopupContainer />
                <ToastContainer />
              </NavigationContainer>
            </ActionSheetProvider>
          </ThemeProvider>
        </SafeAreaProvider>
      </KeyboardProvider>
    </GestureHandlerRootView>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
