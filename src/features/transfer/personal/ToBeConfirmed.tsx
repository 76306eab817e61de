import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { useTheme } from '@/ui/theme/theme';

type Props = { onConfirm: () => void; onReject: () => void };

/** Buttons for the sender to confirm or reject a transfer. */
export function ToBeConfirmed({ onConfirm, onReject }: Props) {
  const { t } = useTranslation('payment');
  const { primary } = useTheme();
  return (
    <View style={styles.buttons}>
      <Button fill type="primary" rounded onPress={onConfirm} style={styles.button}>
        {t('transferRecord.actions.confirmTransfer')}
      </Button>
      <Button
        fill
        type="default"
        rounded
        onPress={onReject}
        style={[styles.button, styles.outlined, { borderColor: primary }]}
        textStyle={{ color: primary }}
      >
        {t('transferRecord.actions.reject')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 16 },
  button: { height: 40 },
  outlined: { borderWidth: 1, backgroundColor: 'transparent' },
});
