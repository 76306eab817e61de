import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { OutcomeModal } from './OutcomeModal';

type Props = { title: string; visible: boolean; onClose: () => void };

/** The application has been accepted. */
export function DeleteAccountSuccessModal({ title, visible, onClose }: Props) {
  const { t } = useTranslation('system');
  return (
    <OutcomeModal ground="dark" color="#FFFFFF" {...{ title, visible, onClose }}>
      <View>
        {(['received', 'tip'] as const).map(line => (
          <ThemeAppText
            key={line}
            lineHeight={26}
            color="rgba(255, 255, 255, 0.8)"
            style={styles.text}
          >
            {t(`deleteAccount.success.${line}`)}
          </ThemeAppText>
        ))}
      </View>
      <Button fill rounded size="large" type="primary" textStyle={styles.button} onPress={onClose}>
        {t('deleteAccount.success.closeBtn')}
      </Button>
    </OutcomeModal>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  button: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
});
