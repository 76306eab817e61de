import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { FileTiles } from '@/media/upload/FileTiles';
import { Button } from '@/ui/buttons/Button';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { DataItem } from '@/ui/widgets/DataItem';
import { transferConfirm, wholesalerTransferPage, type WholesalerTransferOrder } from '../api';
import { WholesalerTransferStatus } from '../personal/TransferStatus';

const WAITS = 0;

/** What an institution offers the user, who accepts it with vouchers. */
export function WholesalerTransferDetail() {
  const { t } = useTranslation('payment');
  const { id } = useRouteParams<'WholesalerTransferDetail'>();
  const orders = useRequest(() => wholesalerTransferPage({ current: 1, size: 1, id }), [id], {
    onFocus: true,
  });
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferRecord.receiveTitle') }}>
      <RequestView request={orders} isEmpty={page => !page.records?.[0]}>
        {page => (
          <Content order={page.records[0] as WholesalerTransferOrder} reload={orders.reload} />
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

type Props = { order: WholesalerTransferOrder; reload: () => Promise<void> };

function Content({ order, reload }: Props) {
  const { t } = useTranslation('payment');
  const vouchers = order.paymentVoucherPaths ?? [];
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <RadialGradientCard containerStyle={styles.card}>
        <View style={styles.head}>
          <WholesalerTransferStatus status={order.status} align="center" />
          <ThemeAppText fontSize={16}>{order.toUsername}</ThemeAppText>
          <ThemeAppText fontSize={30} bold lineHeight={38}>
            {order.amount} QEL
          </ThemeAppText>
          <ThemeAppText fontSize={12} tone="secondary">
            {`${t('transferRecord.item.createTime')}: ${order.createTime}`}
          </ThemeAppText>
        </View>
        <DataItem title={t('transferRecord.item.creator')} value={order.fromUsername} />
        <DataItem title={t('transferRecord.item.receiver')} value={order.toUsername} />
        <DataItem
          title={t('transferRecord.item.businessType')}
          value={t('transferRecord.item.wholesalerTransfer')}
        />
        <DataItem title={t('transferRecord.item.transferId')} value={order.id} />
        {vouchers.length > 0 && (
          <View style={styles.vouchers}>
            <ThemeAppText>{t('transferRecord.item.voucher')}</ThemeAppText>
            <View style={styles.tiles}>
              {vouchers.map(path => (
                <MinioFile key={path} uri={path} width={68} height={68} previewer />
              ))}
            </View>
          </View>
        )}
      </RadialGradientCard>
      {order.status === WAITS && <UploadVouchers order={order} reload={reload} />}
    </ScrollView>
  );
}

function UploadVouchers({ order, reload }: Props) {
  const { t } = useTranslation('payment');
  const { ToastSuccess, ToastFail } = useToast();
  const [open, setOpen] = useState(false);
  const [paths, setPaths] = useState<readonly string[]>([]);
  const close = () => {
    setOpen(false);
    setPaths([]);
  };
  const confirm = useAction(async () => {
    if (!paths.length) return ToastFail(t('withdrawDetail.uploadAtLeastOneVoucher'));
    const [failure] = await transferConfirm({
      id: order.id,
      status: 1,
      paymentVoucherPaths: [...paths],
    });
    if (failure) return;
    ToastSuccess(t('withdrawDetail.uploadSuccess'));
    close();
    await reload();
  });
  return (
    <>
      <Button fill size="large" rounded onPress={() => setOpen(true)}>
        {t('transferRecord.item.uploadVoucher')}
      </Button>
      <BasePopup visible={open} title={t('withdrawDetail.uploadVoucher')} onClose={close}>
        <View style={styles.sheet}>
          <ThemeAppText fontSize={12} tone="secondary">
            {t('withdrawDetail.uploadVoucherTips')}
          </ThemeAppText>
          <FileTiles paths={paths} kinds={['image', 'pdf']} size={74} onChange={setPaths} />
          <Button fill size="large" rounded loading={confirm.busy} onPress={confirm.run}>
            {t('withdrawDetail.uploadVoucher')}
          </Button>
        </View>
      </BasePopup>
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { padding: 16, gap: 4, borderRadius: 16 },
  head: { alignItems: 'center', gap: 8, paddingBottom: 16 },
  vouchers: { flexDirection: 'row', gap: 16, marginTop: 12 },
  tiles: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'flex-end', gap: 8 },
  sheet: { padding: 16, gap: 16 },
});
