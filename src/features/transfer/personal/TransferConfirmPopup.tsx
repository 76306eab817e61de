import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { canShowPage } from '@/core/links/can-show-page';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { CheckLine } from '@/ui/inputs/CheckLine';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { Quantity } from '../shared/Quantity';
import { SummaryCard } from '../shared/SummaryCard';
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

/** Summary of a transfer before it is sent. The user must accept the agreement. */
export function TransferConfirmPopup({ visible, recipient, amount, ...props }: Props) {
  const { t, language } = useTranslation('payment');
  const { push } = useStack();
  const { ToastFail } = useToast();
  const [agreed, setAgreed] = useState(false);
  const inWords = language === 'zh' ? numberToChinese(amount) : amount;
  const rows = [
    [t('transferConfirm.targetUser'), recipient.username],
    [t('transferConfirm.realName'), recipient.realName],
    [t('transferConfirm.phone'), recipient.phone],
    [t('transferConfirm.broker'), recipient.organizationName],
    [t('transferConfirm.transferAmount'), `${amount} QEL`],
    [t('transferConfirm.amountInWords'), amount && `${inWords} QEL`],
    [t('transferConfirm.amount'), `￥${props.contractTotalAmount}`],
    [t('transferConfirm.remark'), props.remark],
  ] as const;
  const agreement = t('transferConfirm.popup.agreementLink');
  const showAgreement = () => {
    const { protocolUrl: uri } = props;
    if (canShowPage(uri)) push('Webview', { title: agreement, uri });
  };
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
      onBack={props.onClose}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.body}>
        <Quantity amount={amount} fontSize={32} />
        <SummaryCard rows={rows} placeholder="-" />
      </ScrollView>
      <View style={styles.terms}>
        <View style={styles.warning}>
          <SvgIcon name="warn" size={14} color="#FDEC7C" containerStyle={styles.sign} />
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.words}>
            {t('transferConfirm.warning')}
          </ThemeAppText>
        </View>
        <CheckLine checked={agreed} onCheck={setAgreed} label={agreement} lineHeight={18}>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary" style={styles.words}>
            {t('transferConfirm.popup.agreementPrefix')}
            <ThemeAppText
              accessibilityRole="link"
              fontSize={12}
              tone="accent"
              onPress={showAgreement}
            >
              {agreement}
            </ThemeAppText>
            {t('transferConfirm.popup.agreementSuffix')}
          </ThemeAppText>
        </CheckLine>
      </View>
      <Button
        fill
        type="primary"
        size="large"
        rounded
        onPress={confirm}
        containerStyle={styles.confirm}
        style={!agreed && styles.pale}
      >
        {t('transferConfirm.confirmBtn')}
      </Button>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { paddingHorizontal: 16, gap: 16 },
  /** Does not scroll, so that it is always visible above the button. */
  terms: { gap: 16, paddingTop: 16, paddingHorizontal: 16 },
  warning: { flexDirection: 'row', gap: 8 },
  sign: { marginTop: 2 },
  words: { flex: 1 },
  confirm: { marginVertical: 16, paddingHorizontal: 16 },
  pale: { opacity: 0.5 },
});
