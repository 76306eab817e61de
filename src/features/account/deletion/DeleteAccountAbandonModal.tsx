import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { OutcomeModal } from './OutcomeModal';
import { useAbandonment } from './use-abandonment';

type Props = {
  visible: boolean;
  /** `done`: everything is given up, and the application for deletion accepted. */
  onClose: (done?: boolean) => void;
};

/** The user gives up all holdings and deletes the account in one step. */
export function DeleteAccountAbandonModal({ visible, onClose }: Props) {
  const { t } = useTranslation('system');
  const { bg } = useTheme();
  const { busy, abandon } = useAbandonment(onClose);
  return (
    <OutcomeModal
      ground="light"
      color={bg.bgColorPrimary}
      title={t('deleteAccount.abandon.title')}
      visible={visible}
      onClose={() => onClose()}
    >
      <View>
        {(['desc', 'desc2'] as const).map(line => (
          <ThemeAppText key={line} lineHeight={20} color={bg.bgColorPrimary} style={styles.text}>
            {t(`deleteAccount.abandon.${line}`)}
          </ThemeAppText>
        ))}
      </View>
      <Button
        fill
        rounded
        size="large"
        type="primary"
        loading={busy}
        style={styles.red}
        textStyle={styles.button}
        onPress={abandon}
      >
        {t('deleteAccount.abandon.btn')}
      </Button>
    </OutcomeModal>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  red: { backgroundColor: COLORS.red },
  button: { fontSize: 16, lineHeight: 22, fontWeight: 'bold' },
});
