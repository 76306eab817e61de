import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import { FormPage } from '../FormPage';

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

/** Step of a binding, with its heading. */
export function BindingStep({ children, ...heading }: TitleProps & { children: ReactNode }) {
  return (
    <FormPage>
      <TitleDesc {...heading} />
      {children}
    </FormPage>
  );
}

const styles = StyleSheet.create({
  heading: { gap: 8, marginBottom: 30 },
  title: { fontWeight: '600' },
});
