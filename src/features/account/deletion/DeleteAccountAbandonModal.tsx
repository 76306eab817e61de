import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { OutcomeModal } from './OutcomeModal';
import { StepButton } from './StepButton';
import { useAbandonment } from './use-abandonment';

type Props = {
  visible: boolean;
  /** `done`: all assets are given up and the deletion request was accepted. */
  onClose: (done?: boolean) => void;
};

/** Dialog to give up all assets and delete the account in one step. */
export function DeleteAccountAbandonModal({ visible, onClose }: Props) {
  const { t } = useTranslation('system');
  const { bg } = useTheme();
  const { busy, abandon } = useAbandonment(onClose);
  return (
    <OutcomeModal
      background="light"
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
      <StepButton type="primary" loading={busy} style={styles.red} onPress={abandon}>
        {t('deleteAccount.abandon.btn')}
      </StepButton>
    </OutcomeModal>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
  red: { backgroundColor: COLORS.red },
});
