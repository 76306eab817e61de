import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { ThemeAppText } from '@/ui/theme/components';
import { FormPage } from '../FormPage';
import { StepButton } from './StepButton';

type Props = {
  /** Replaces the title. */
  header?: ReactNode;
  title: string;
  description: string;
  button: string;
  disabled: boolean;
  busy: boolean;
  onNext: () => unknown;
  children: ReactNode;
};

/** Layout of the steps that verify the account's owner. */
export function StepPage(props: Props) {
  return (
    <FormPage style={styles.page}>
      {props.header ?? (
        <ThemeAppText bold fontSize={20} lineHeight={28} accessibilityRole="header">
          {props.title}
        </ThemeAppText>
      )}
      <ThemeAppText tone="secondary" lineHeight={22}>
        {props.description}
      </ThemeAppText>
      {props.children}
      <StepButton
        disabled={props.disabled}
        loading={props.busy}
        containerStyle={styles.last}
        onPress={props.onNext}
      >
        {props.button}
      </StepButton>
    </FormPage>
  );
}

const styles = StyleSheet.create({
  page: { gap: 16 },
  last: { marginTop: 16 },
});
