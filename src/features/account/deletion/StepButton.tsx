import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';

/** Main button of a step or dialog of the deletion. */
export function StepButton(props: ComponentProps<typeof Button>) {
  return <Button fill rounded size="large" textStyle={styles.text} {...props} />;
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
});
