import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { inQel } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { DataItem } from '@/ui/widgets/DataItem';
import { INVOICE_STATUS, wholesalerTransferPage, type WholesalerTransferOrder } from '../api';
import { WholesalerTransferStatus } from '../personal/TransferStatus';
import { hideWhileLoading } from '../shared/hide-while-loading';
import { Stamp } from '../shared/Stamp';
import { TransferHead } from '../shared/TransferHead';
import { VoucherRow } from '../shared/VoucherRow';
import { UploadVouchers } from './UploadVouchers';

const PENDING = 0;
const REJECTED = 2;

/** Details of a transfer from an institution, which the user accepts by uploading vouchers. */
export function WholesalerTransferDetail() {
  const { t } = useTranslation('payment');
  const { id } = useRouteParams<'WholesalerTransferDetail'>();
  const orders = useRequest(() => wholesalerTransferPage({ current: 1, size: 1, id }), [id], {
    onFocus: true,
  });
  const [isUploading, setIsUploading] = useState(false);
  const order = orders.data?.records?.[0];
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferRecord.receiveTitle') }}>
      <RequestView request={hideWhileLoading(orders)} isEmpty={page => !page.records?.[0]}>
        {page => (
          <Content
            order={page.records[0] as WholesalerTransferOrder}
            onUpload={() => setIsUploading(true)}
          />
        )}
      </RequestView>
      {order && (
        <UploadVouchers
          order={order}
          visible={isUploading && order.status === PENDING}
          onClose={() => setIsUploading(false)}
          onFailure={orders.reload}
          onSuccess={() => {
            setIsUploading(false);
            void orders.reload();
          }}
        />
      )}
    </SafeAreaViewPage>
  );
}

type ContentProps = { order: WholesalerTransferOrder; onUpload: () => void };

function Content({ order, onUpload }: ContentProps) {
  const { t } = useTranslation('payment');
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <RadialGradientCard containerStyle={styles.card}>
        {order.status === REJECTED && order.invoiceStatus === INVOICE_STATUS.available && (
          <Stamp name="invoice" />
        )}
        <TransferHead
          status={<WholesalerTransferStatus status={order.status} align="center" />}
          recipient={order.toUsername || '-'}
          amount={inQel(order.amount)}
          times={[[t('transferRecord.item.createTime'), order.createTime]]}
        />
        <DataItem title={t('transferRecord.item.creator')} value={order.fromUsername} />
        <DataItem title={t('transferRecord.item.receiver')} value={order.toUsername} />
        <DataItem
          title={t('transferRecord.item.businessType')}
          value={t('transferRecord.item.wholesalerTransfer')}
        />
        <DataItem title={t('transferRecord.item.transferId')} value={order.id} />
        <VoucherRow paths={order.paymentVoucherPaths ?? []} />
      </RadialGradientCard>
      {order.status === PENDING && (
        <Button fill size="large" rounded onPress={onUpload}>
          {t('transferRecord.item.uploadVoucher')}
        </Button>
      )}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { gap: 4 },
});
