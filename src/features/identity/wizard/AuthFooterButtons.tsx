import { Keyboard, StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';

type Props = {
  /** Goes back a step. Without it, there is no back button. */
  onPrev?: () => void;
  onNext: () => unknown;
  /** Label of the main button. */
  label: string;
};

/** Back button and main button of a wizard. */
export function AuthFooterButtons({ onPrev, onNext, label }: Props) {
  const { t } = useTranslation('user');
  const press = (act: () => unknown) => () => {
    Keyboard.dismiss();
    return act();
  };
  return (
    <View style={styles.row}>
      {onPrev && (
        <Button
          rounded
          size="large"
          type="default"
          containerStyle={styles.button}
          onPress={press(onPrev)}
        >
          {t('startingAuth.actions.prev')}
        </Button>
      )}
      <Button rounded size="large" containerStyle={styles.button} onPress={press(onNext)}>
        {label}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, paddingHorizontal: 24, paddingTop: 12, paddingBottom: 16 },
  button: { flex: 1 },
});
