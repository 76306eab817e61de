import { StyleSheet, View } from 'react-native';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { CheckLine } from '@/ui/inputs/CheckLine';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';

type Props = {
  agreed: boolean;
  setAgreed: (agreed: boolean) => void;
  onAgreement: (title: string) => void;
  onConfirm: () => void;
  onReject: () => void;
};

/** Buttons to accept or reject a transfer. Accepting requires the agreement to be ticked. */
export function FooterActions({ agreed, setAgreed, onAgreement, onConfirm, onReject }: Props) {
  const { t } = useTranslation('message');
  const { text, primary } = useTheme();
  const { ToastFail } = useToast();
  const agreement = t('transferDetail.footer.protocolLink');
  return (
    <View style={styles.footer}>
      <CheckLine checked={agreed} onCheck={setAgreed} label={agreement} lineHeight={18}>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.words}>
          {t('transferDetail.footer.agreementPrefix')}
          <ThemeAppText
            accessibilityRole="link"
            fontSize={12}
            tone="accent"
            onPress={() => onAgreement(agreement)}
          >
            {agreement}
          </ThemeAppText>
          {t('transferDetail.footer.agreementSuffix')}
        </ThemeAppText>
      </CheckLine>
      <Button
        fill
        type="primary"
        size="large"
        rounded
        onPress={() =>
          agreed ? onConfirm() : ToastFail(t('transferDetail.footer.agreementError'))
        }
        style={!agreed && { backgroundColor: `${primary}2A` }}
      >
        {t('transferDetail.footer.confirmBtn')}
      </Button>
      <Button
        fill
        type="default"
        size="large"
        rounded
        onPress={onReject}
        style={[styles.outlined, { borderColor: text.textColorSecondary }]}
      >
        {t('transferDetail.footer.rejectBtn')}
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { padding: 16, gap: 12 },
  words: { flex: 1 },
  outlined: { borderWidth: 1, backgroundColor: 'transparent' },
});
