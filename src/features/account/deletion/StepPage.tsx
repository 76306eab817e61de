import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';
import { KeyboardDismissArea } from '@/ui/overlays/KeyboardDismissArea';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { ThemeAppText } from '@/ui/theme/components';

type Props = {
  /** Stands in place of the title. */
  header?: ReactNode;
  title: string;
  description: string;
  button: string;
  disabled: boolean;
  busy: boolean;
  onNext: () => unknown;
  children: ReactNode;
};

/** A step in which the owner proves who they are. */
export function StepPage(props: Props) {
  return (
    <KeyboardScrollView contentContainerStyle={styles.scroll}>
      <KeyboardDismissArea style={styles.page}>
        {props.header ?? (
          <ThemeAppText bold fontSize={20} lineHeight={28} accessibilityRole="header">
            {props.title}
          </ThemeAppText>
        )}
        <ThemeAppText tone="secondary" lineHeight={22}>
          {props.description}
        </ThemeAppText>
        {props.children}
        <Button
          fill
          rounded
          size="large"
          disabled={props.disabled}
          loading={props.busy}
          textStyle={styles.button}
          containerStyle={styles.last}
          onPress={props.onNext}
        >
          {props.button}
        </Button>
      </KeyboardDismissArea>
    </KeyboardScrollView>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 1 },
  page: { flex: 1, gap: 16, paddingHorizontal: 24, paddingTop: 24, paddingBottom: 24 },
  last: { marginTop: 16 },
  button: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
});
