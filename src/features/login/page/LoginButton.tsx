import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';

type Props = {
  children: string;
  /** Of its ground. A pale button can still be pressed, and then says what is missing. */
  strength?: number;
  loading?: boolean;
  disabled?: boolean;
  onPress: () => unknown;
};

/** The one button of a login page that goes on. */
export function LoginButton(button: Props) {
  return (
    <Button {...button} size="large" fill rounded style={styles.button} textStyle={styles.text} />
  );
}

const styles = StyleSheet.create({
  button: { height: 48 },
  text: { fontSize: 16, lineHeight: 24 },
});
