import type { PropsWithChildren } from 'react';
import { StyleSheet } from 'react-native';
import { KeyboardDismissArea } from '@/ui/overlays/KeyboardDismissArea';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { LoginTopGradient } from './LoginTopGradient';

/** Layout of the login and registration pages. A tap outside the fields closes the keyboard. */
export function LoginPageWrapper({ children }: PropsWithChildren) {
  return (
    <SafeAreaViewPage>
      <KeyboardDismissArea style={styles.fill}>
        <LoginTopGradient />
        {children}
      </KeyboardDismissArea>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
