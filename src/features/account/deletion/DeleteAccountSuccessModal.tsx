import { StyleSheet, View } from 'react-native';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import { OutcomeModal } from './OutcomeModal';
import { StepButton } from './StepButton';

type Props = { title: string; visible: boolean; onClose: () => void };

/** Dialog shown once the deletion request was accepted. */
export function DeleteAccountSuccessModal({ title, visible, onClose }: Props) {
  const { t } = useTranslation('system');
  return (
    <OutcomeModal background="dark" color="#FFFFFF" {...{ title, visible, onClose }}>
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
      <StepButton type="primary" onPress={onClose}>
        {t('deleteAccount.success.closeBtn')}
      </StepButton>
    </OutcomeModal>
  );
}

const styles = StyleSheet.create({
  text: { textAlign: 'center' },
});
