import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { CheckLine } from '@/ui/inputs/CheckLine';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { numberToChinese } from './chinese-number';
import { nameOf, type TransferRecipient } from './recipient';

type Props = {
  visible: boolean;
  recipient: TransferRecipient;
  amount: string;
  contractTotalAmount: string;
  remark: string;
  protocolUrl: string;
  onClose: () => void;
  onConfirm: () => void;
};

/** Everything about a transfer before it is sent, and the agreement to it. */
export function TransferConfirmPopup({ visible, recipient, amount, ...props }: Props) {
  const { t, language } = useTranslation('payment');
  const { push } = useStack();
  const { ToastFail } = useToast();
  const [agreed, setAgreed] = useState(false);
  const rows = [
    [t('transferConfirm.targetUser'), recipient.username],
    [t('transferConfirm.realName'), recipient.realName],
    [t('transferConfirm.phone'), recipient.phone],
    [t('transferConfirm.broker'), recipient.organizationName],
    [t('transferConfirm.transferAmount'), `${amount} QEL`],
    [
      t('transferConfirm.amountInWords'),
      `${language === 'zh' ? numberToChinese(amount) : amount} QEL`,
    ],
    [t('transferConfirm.amount'), `￥${props.contractTotalAmount}`],
    [t('transferConfirm.remark'), props.remark],
  ] as const;
  const agreement = t('transferConfirm.popup.agreementLink');
  const confirm = () => {
    if (!agreed) return ToastFail(t('transferConfirm.toast.agreementRequired'));
    setAgreed(false);
    props.onConfirm();
  };
  return (
    <BasePopup
      visible={visible}
      title={t('transferConfirm.popup.title', { name: nameOf(recipient) })}
      onClose={props.onClose}
    >
      <View style={styles.body}>
        <View style={styles.card}>
          {rows.map(([label, value]) => (
            <View key={label} style={styles.row}>
              <ThemeAppText>{label}</ThemeAppText>
              <ThemeAppText tone="secondary" style={styles.value}>
                {value || '-'}
              </ThemeAppText>
            </View>
          ))}
        </View>
        <View style={styles.warning}>
          <SvgIcon name="warn" size={14} color="#FDEC7C" />
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.words}>
            {t('transferConfirm.warning')}
          </ThemeAppText>
        </View>
        <CheckLine checked={agreed} onCheck={setAgreed} label={agreement} lineHeight={18}>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {t('transferConfirm.popup.agreementPrefix')}
            <ThemeAppText
              accessibilityRole="link"
              fontSize={12}
              tone="accent"
              onPress={() => {
                if (/^https:/.test(props.protocolUrl)) {
                  push('Webview', { title: agreement, uri: props.protocolUrl });
                }
              }}
            >
              {agreement}
            </ThemeAppText>
            {t('transferConfirm.popup.agreementSuffix')}
          </ThemeAppText>
        </CheckLine>
        <Button fill size="large" onPress={confirm} style={!agreed && styles.pale}>
          {t('transferConfirm.confirmBtn')}
        </Button>
      </View>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  body: { padding: 16, gap: 16 },
  card: { padding: 16, gap: 12, borderRadius: 16, backgroundColor: 'rgba(255, 255, 255, 0.06)' },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 16 },
  value: { flexShrink: 1, textAlign: 'right' },
  warning: { flexDirection: 'row', gap: 8 },
  words: { flex: 1 },
  pale: { opacity: 0.5 },
});
