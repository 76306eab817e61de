import { StyleSheet } from 'react-native';
import { getAgreementUrl } from '@/core/environments';
import { useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { CheckLine } from '@/ui/inputs/CheckLine';
import { ThemeAppText } from '@/ui/theme/components';

const SMALL = { fontSize: 12, lineHeight: 20 } as const;

type Props = { roundId: string; agreed: boolean; onAgree: (agreed: boolean) => void };

/** Checkbox for the refund terms. It replaces a confirmation dialog. */
export function AppealAgreement({ roundId, agreed, onAgree }: Props) {
  const { t, language } = useTranslation('game');
  const { push } = useStack();
  const words = t('participationDetail.invest.agreement', { roundId });
  const link = t('participationDetail.invest.agreementLink');
  const openAgreement = () =>
    push('Webview', {
      title: link.replace(/[《》]/g, ''),
      uri: getAgreementUrl('refund-agreement', language),
    });
  return (
    <CheckLine
      square
      checked={agreed}
      onCheck={onAgree}
      label={words}
      lineHeight={SMALL.lineHeight}
    >
      <ThemeAppText {...SMALL} tone="secondary" style={styles.words}>
        {words}
        <ThemeAppText {...SMALL} tone="accent" accessibilityRole="link" onPress={openAgreement}>
          {link}
        </ThemeAppText>
      </ThemeAppText>
    </CheckLine>
  );
}

const styles = StyleSheet.create({ words: { flex: 1 } });
