import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { FileTiles } from '@/media/upload/FileTiles';
import { Button } from '@/ui/buttons/Button';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { ThemeAppText } from '@/ui/theme/components';
import { transferConfirm, wholesalerTransferPage, type WholesalerTransferOrder } from '../api';

type Props = {
  order: Pick<WholesalerTransferOrder, 'id'>;
  visible: boolean;
  onClose: () => void;
  onSuccess: () => void;
  /** Reloads the order. */
  onFailure: () => Promise<void>;
};

/** Form for accepting a transfer from an institution, by uploading payment vouchers. */
export function UploadVouchers({ order, visible, onClose, onSuccess, onFailure }: Props) {
  const { t } = useTranslation('payment');
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const [paths, setPaths] = useState<readonly string[]>([]);
  const confirm = useAction(async () => {
    if (!paths.length) return ToastFail(t('withdrawDetail.uploadAtLeastOneVoucher'));
    showLoading('loading...');
    const { id } = order;
    const [failure] = await carryOut(
      quiet => transferConfirm({ id, status: 1, paymentVoucherPaths: [...paths] }, quiet),
      async quiet => {
        const [, page] = await wholesalerTransferPage({ current: 1, size: 1, id }, quiet);
        return Boolean(page?.records?.[0]?.paymentVoucherPaths?.length);
      },
    );
    hideLoading();
    if (failure) return onFailure();
    ToastSuccess(t('withdrawDetail.uploadSuccess'));
    setPaths([]);
    onSuccess();
  });
  return (
    <BasePopup
      visible={visible}
      title={t('withdrawDetail.uploadVoucher')}
      onClose={() => {
        setPaths([]);
        onClose();
      }}
    >
      <View style={styles.body}>
        <ThemeAppText fontSize={12} tone="secondary">
          {t('withdrawDetail.uploadVoucherTips')}
        </ThemeAppText>
        <FileTiles paths={paths} kinds={['image', 'pdf']} size={74} onChange={setPaths} />
        <Button fill size="large" rounded loading={confirm.busy} onPress={confirm.run}>
          {t('withdrawDetail.uploadVoucher')}
        </Button>
      </View>
    </BasePopup>
  );
}

const styles = StyleSheet.create({ body: { paddingHorizontal: 16, paddingBottom: 16, gap: 16 } });
