import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { FileTiles } from '@/media/upload/FileTiles';
import { Button } from '@/ui/buttons/Button';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { answerTransfer } from './answer-transfer';

type Props = {
  visible: boolean;
  /** Id of the transfer. */
  businessId: string;
  /** Returns the URL of the agreement, or undefined if it can't be loaded. */
  loadAgreement: () => Promise<string | undefined>;
  onClose: () => void;
  onSuccess: () => void;
  /** The transfer may have been settled on another device. */
  onFailure: () => void;
};

/** Accepts a transfer after uploading payment vouchers. */
export function ConfirmPopup({
  visible,
  businessId,
  loadAgreement,
  onClose,
  onSuccess,
  onFailure,
}: Props) {
  const { t } = useTranslation('message');
  const { ToastSuccess, ToastFail } = useToast();
  const isStillThere = useStillThere(visible);
  const [paths, setPaths] = useState<readonly string[]>([]);

  const submit = useAction(async () => {
    if (!paths.length) return ToastFail(t('transferDetail.confirmPopup.uploadError'));
    const protocolUrl = await loadAgreement();
    // the request has to name the agreement that was accepted
    if (!protocolUrl || !isStillThere()) return;
    const [failure] = await answerTransfer({
      transferOrderId: businessId,
      confirmStatus: 1,
      paymentVoucherPaths: [...paths],
      agreeProtocol: true,
      protocolUrl,
    });
    if (failure) return onFailure();
    setPaths([]);
    ToastSuccess(t('transferDetail.confirmPopup.submitSuccess'));
    onSuccess();
  });
  return (
    <BasePopup
      visible={visible}
      title={t('transferDetail.confirmPopup.title')}
      loading={submit.busy}
      loadingText={t('transferDetail.confirmPopup.uploading')}
      onClose={() => {
        // while submitting, only the response closes the popup
        if (submit.busy) return;
        setPaths([]);
        onClose();
      }}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.body}>
        <ThemeAppText bold>{t('transferDetail.confirmPopup.uploadTitle')}</ThemeAppText>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t('transferDetail.confirmPopup.uploadDesc')}
        </ThemeAppText>
        <FileTiles paths={paths} size={74} onChange={setPaths} />
        <Button fill type="primary" size="large" rounded onPress={submit.run}>
          {t('transferDetail.confirmPopup.submitBtn')}
        </Button>
      </ScrollView>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
});
