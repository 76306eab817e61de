import { ScrollView, StyleSheet } from 'react-native';
import { useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import {
  getReceiveTransferRecords,
  INVOICE_STATUS,
  TRANSFER_STATUS,
  type QelTransfer,
} from '../api';
import { InvoiceApplyPopup } from '../invoices/InvoiceApplyPopup';
import { InvoiceDetailPopup } from '../invoices/InvoiceDetailPopup';
import { InvoiceStatus } from '../invoices/InvoiceStatus';
import { hideWhileLoading } from '../shared/hide-while-loading';
import { StepsPanel, TransferDetail } from './TransferDetail';
import { TransferSteps } from './TransferSteps';

/** Details of a transfer received from another user. */
export function ReceiveTransfer() {
  const { t } = useTranslation('payment');
  const { id } = useRouteParams<'ReceiveTransfer'>();
  const records = useRequest(
    () => getReceiveTransferRecords({ current: 1, size: 10, transferId: id, id: '' }),
    [id],
    { onFocus: true },
  );
  const [showsInvoice, setShowsInvoice] = useState(false);
  const closeInvoice = () => setShowsInvoice(false);
  const transfer = records.data?.records?.[0];
  const invoice = transfer?.status === TRANSFER_STATUS.done ? transfer.invoiceStatus : undefined;
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferRecord.receiveTitle') }}>
      <RequestView request={hideWhileLoading(records)} isEmpty={page => !page.records?.[0]}>
        {page => (
          <Content
            transfer={page.records[0] as QelTransfer}
            onInvoice={() => setShowsInvoice(true)}
          />
        )}
      </RequestView>
      {transfer && invoice === INVOICE_STATUS.none && (
        <InvoiceApplyPopup
          data={transfer}
          visible={showsInvoice}
          onClose={closeInvoice}
          onFailure={records.reload}
          onSuccess={() => {
            closeInvoice();
            void records.reload();
          }}
        />
      )}
      {transfer && invoice === INVOICE_STATUS.available && (
        <InvoiceDetailPopup data={transfer} visible={showsInvoice} onClose={closeInvoice} />
      )}
    </SafeAreaViewPage>
  );
}

type ContentProps = { transfer: QelTransfer; onInvoice: () => void };

function Content({ transfer, onInvoice }: ContentProps) {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const { status, invoiceStatus } = transfer;
  const isDone = status === TRANSFER_STATUS.done;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {status === TRANSFER_STATUS.rejectedBySender && (
        <ThemeAppText bold>
          {t('transferRecord.item.rejectReason', { reason: transfer.rejectRemark ?? '' })}
        </ThemeAppText>
      )}
      <TransferDetail
        transfer={transfer}
        stamp={isDone && invoiceStatus === INVOICE_STATUS.available && 'invoice'}
      >
        {status === TRANSFER_STATUS.awaitsRecipient && (
          <Button
            fill
            type="primary"
            size="large"
            rounded
            onPress={() => push('MessageCenter')}
            containerStyle={styles.button}
          >
            {t('transferRecord.actions.confirmInMessage')}
          </Button>
        )}
        {status === TRANSFER_STATUS.awaitsSender && (
          <StepsPanel>
            <TransferSteps
              reached={2}
              steps={[
                {
                  title: t('transferRecord.timeline.confirmedTitle'),
                  desc: t('transferRecord.timeline.confirmedDesc'),
                },
                {
                  title: t('transferRecord.timeline.voucherUploadedTitle'),
                  desc: t('transferRecord.timeline.voucherUploadedDesc'),
                },
                {
                  title: t('transferRecord.timeline.secondConfirmTitle'),
                  desc: t('transferRecord.timeline.secondConfirmDesc'),
                },
              ]}
            />
          </StepsPanel>
        )}
        {isDone && invoiceStatus ? (
          <InvoiceStatus status={invoiceStatus} onPress={onInvoice} />
        ) : null}
      </TransferDetail>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  button: { marginTop: 16 },
});
