import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SimpleBasePopup } from '@/ui/overlays/BasePopup';
import { KeyboardDismissArea } from '@/ui/overlays/KeyboardDismissArea';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { transferReject, type QelTransfer } from '../api';
import { RemarkField } from '../shared/RemarkField';

type Props = {
  visible: boolean;
  info: Pick<QelTransfer, 'id'>;
  /** Question above the form. */
  desc: string;
  onClose: () => void;
  onSuccess: () => void;
  /** Called after a lost response, to check whether the transfer was rejected. */
  isRejected: (quiet: Quiet) => Promise<boolean>;
  /** Reloads the transfer. */
  onFailure: () => Promise<void>;
};

/** Form for rejecting a transfer's vouchers, with a reason for the recipient. */
export function RejectPopup(props: Props) {
  const { visible, info, desc, isRejected, onClose, onSuccess, onFailure } = props;
  const { t } = useTranslation('payment');
  const { primary } = useTheme();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [reason, setReason] = useState('');

  const reject = useAction(async () => {
    const rejectRemark = reason.trim();
    if (!rejectRemark) return ToastFail(t('transferRecord.actions.enterRejectReason'));
    showLoading(t('transferRecord.actions.submitting'));
    const [failure] = await carryOut(
      quiet => transferReject({ id: info.id, rejectRemark }, quiet),
      isRejected,
    );
    hideLoading();
    if (failure) return onFailure();
    ToastSuccess(t('transferRecord.actions.rejectSuccess'));
    onSuccess();
  });
  return (
    <SimpleBasePopup
      visible={visible}
      title={t('transferRecord.actions.rejectVoucher')}
      closeOnClickModal={false}
      onClose={() => {
        if (reject.busy) return;
        setReason('');
        onClose();
      }}
    >
      <KeyboardDismissArea style={styles.body}>
        <ThemeAppText bold>{desc}</ThemeAppText>
        <ThemeAppText>{t('transferRecord.actions.rejectReason')}</ThemeAppText>
        <RemarkField
          value={reason}
          onChangeText={setReason}
          accessibilityLabel={t('transferRecord.actions.rejectReason')}
          placeholder={t('transferRecord.actions.rejectReasonPlaceholder')}
          style={styles.field}
        />
        <Button
          fill
          type="primary"
          size="large"
          rounded
          loading={reject.busy}
          onPress={reject.run}
          style={!reason && { backgroundColor: `${primary}4A` }}
        >
          {t('transferRecord.actions.confirmReject')}
        </Button>
      </KeyboardDismissArea>
    </SimpleBasePopup>
  );
}

const styles = StyleSheet.create({
  body: { flexShrink: 1, paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
  field: { height: 110, flexShrink: 1, minHeight: 48 },
});
