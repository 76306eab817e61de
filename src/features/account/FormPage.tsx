import type { PropsWithChildren } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { KeyboardDismissArea } from '@/ui/overlays/KeyboardDismissArea';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';

type Props = PropsWithChildren<{ style?: StyleProp<ViewStyle> }>;

/** Scrollable page with fields. A tap outside the fields closes the keyboard. */
export function FormPage({ style, children }: Props) {
  return (
    <KeyboardScrollView contentContainerStyle={styles.scroll}>
      <KeyboardDismissArea style={[styles.page, style]}>{children}</KeyboardDismissArea>
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 1 },
  page: { flex: 1, paddingHorizontal: 24, paddingTop: 24, paddingBottom: 24 },
});
