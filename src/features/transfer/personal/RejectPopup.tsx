import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { AppTextInput } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { transferReject, type QelTransfer } from '../api';

const LONGEST = 40;

type Props = {
  visible: boolean;
  info: Pick<QelTransfer, 'id'>;
  /** What is asked. */
  desc: string;
  onClose: () => void;
  onSuccess: () => void;
};

/** Rejects the vouchers of a transfer; the other party reads why. */
export function RejectPopup({ visible, info, desc, onClose, onSuccess }: Props) {
  const { t } = useTranslation('payment');
  const { bg, text } = useTheme();
  const { ToastSuccess, ToastFail } = useToast();
  const [reason, setReason] = useState('');

  const reject = useAction(async () => {
    const rejectRemark = reason.trim();
    if (!rejectRemark) return ToastFail(t('transferRecord.actions.enterRejectReason'));
    const [failure] = await transferReject({ id: info.id, rejectRemark });
    if (failure) return;
    ToastSuccess(t('transferRecord.actions.rejectSuccess'));
    onSuccess();
  });
  return (
    <BasePopup
      visible={visible}
      title={t('transferRecord.actions.rejectVoucher')}
      closeOnClickModal={false}
      onClose={() => {
        setReason('');
        onClose();
      }}
    >
      <View style={styles.body}>
        <ThemeAppText bold>{desc}</ThemeAppText>
        <ThemeAppText>{t('transferRecord.actions.rejectReason')}</ThemeAppText>
        <AppTextInput
          multiline
          maxLength={LONGEST}
          value={reason}
          onChangeText={setReason}
          accessibilityLabel={t('transferRecord.actions.rejectReason')}
          placeholder={t('transferRecord.actions.rejectReasonPlaceholder')}
          placeholderTextColor={text.textColorTertiary}
          style={[
            styles.field,
            { color: text.textColorPrimary, backgroundColor: bg.bgColorTertiary },
          ]}
        />
        <Button
          fill
          size="large"
          loading={reject.busy}
          onPress={reject.run}
          style={!reason && styles.pale}
        >
          {t('transferRecord.actions.confirmReject')}
        </Button>
      </View>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  body: { padding: 16, gap: 12 },
  field: { height: 110, padding: 12, borderRadius: 12, textAlignVertical: 'top' },
  pale: { opacity: 0.4 },
});
