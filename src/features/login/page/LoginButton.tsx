import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';

type Props = {
  children: string;
  /** Opacity of the background. A pale button can still be pressed, and then shows what is missing. */
  strength?: number;
  loading?: boolean;
  disabled?: boolean;
  onPress: () => unknown;
};

/** Main button of a login page. */
export function LoginButton(button: Props) {
  return (
    <Button {...button} size="large" fill rounded style={styles.button} textStyle={styles.text} />
  );
}

const styles = StyleSheet.create({
  button: { height: 48 },
  text: { fontSize: 16, lineHeight: 24 },
});
