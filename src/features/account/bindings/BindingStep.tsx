import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { KeyboardDismissArea } from '@/ui/overlays/KeyboardDismissArea';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { ThemeAppText } from '@/ui/theme/components';

type TitleProps = { title: string; desc: string };

export function TitleDesc({ title, desc }: TitleProps) {
  return (
    <View style={styles.heading}>
      <ThemeAppText fontSize={21} lineHeight={30} accessibilityRole="header" style={styles.title}>
        {title}
      </ThemeAppText>
      <ThemeAppText lineHeight={20} tone="tertiary">
        {desc}
      </ThemeAppText>
    </View>
  );
}

/** One page of a binding, under its heading. */
export function BindingStep({ children, ...heading }: TitleProps & { children: ReactNode }) {
  return (
    <KeyboardScrollView contentContainerStyle={styles.scroll}>
      <KeyboardDismissArea style={styles.page}>
        <TitleDesc {...heading} />
        {children}
      </KeyboardDismissArea>
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 1 },
  page: { flex: 1, paddingHorizontal: 24, paddingTop: 24, paddingBottom: 24 },
  heading: { gap: 8, marginBottom: 30 },
  title: { fontWeight: '600' },
});
