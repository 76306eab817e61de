import { StyleSheet } from 'react-native';
import { Button } from '@/ui/buttons/Button';

type Props = {
  children: string;
  /** An unready button is pale. It can still be pressed, and then says what is missing. */
  ready?: boolean;
  loading?: boolean;
  disabled?: boolean;
  onPress: () => unknown;
};

/** The one button of a login page that goes on. */
export function LoginButton({ ready = true, ...button }: Props) {
  return (
    <Button
      {...button}
      size="large"
      fill
      rounded
      containerStyle={!ready && styles.unready}
      style={styles.button}
      textStyle={styles.text}
    />
  );
}

const styles = StyleSheet.create({
  unready: { opacity: 0.7 },
  button: { height: 48 },
  text: { fontSize: 16, lineHeight: 24 },
});
