import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { AppTextInput } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { SimpleBasePopup } from '@/ui/overlays/BasePopup';
import { KeyboardDismissArea } from '@/ui/overlays/KeyboardDismissArea';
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
  /** Asks how the transfer stands, when no answer has come. */
  isRejected: (quiet: Quiet) => Promise<boolean>;
  /** The transfer is to be read again. */
  onFailure: () => Promise<void>;
};

/** Rejects the vouchers of a transfer; the other party reads why. */
export function RejectPopup(props: Props) {
  const { visible, info, desc, isRejected, onClose, onSuccess, onFailure } = props;
  const { t } = useTranslation('payment');
  const { theme, bg, text, primary } = useTheme();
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
        <AppTextInput
          multiline
          maxLength={LONGEST}
          value={reason}
          onChangeText={setReason}
          accessibilityLabel={t('transferRecord.actions.rejectReason')}
          placeholder={t('transferRecord.actions.rejectReasonPlaceholder')}
          placeholderTextColor={theme.textColorLight}
          style={[
            styles.field,
            { color: text.textColorPrimary, backgroundColor: bg.bgColorTertiary },
          ]}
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
  field: {
    height: 110,
    flexShrink: 1,
    minHeight: 48,
    padding: 12,
    borderRadius: 12,
    textAlignVertical: 'top',
  },
});
