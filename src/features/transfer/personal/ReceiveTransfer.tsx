import { ScrollView, StyleSheet } from 'react-native';
import { useState } from 'react';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { getReceiveTransferRecords, type QelTransfer } from '../api';
import { InvoiceApplyPopup } from '../invoices/InvoiceApplyPopup';
import { InvoiceDetailPopup } from '../invoices/InvoiceDetailPopup';
import { INVOICE, InvoiceStatus } from '../invoices/InvoiceStatus';
import { unseenWhileLoading } from '../shared/unseen-while-loading';
import { CheckIcon, DocumentIcon, PersonIcon, TimelineItem } from './TimelineItem';
import { Steps, TransferDetail } from './TransferDetail';
import { STATUS } from './TransferStatus';

/** A transfer that came in from another user. */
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
  const invoice = transfer?.status === STATUS.done ? transfer.invoiceStatus : undefined;
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferRecord.receiveTitle') }}>
      <RequestView request={unseenWhileLoading(records)} isEmpty={page => !page.records?.[0]}>
        {page => (
          <Content
            transfer={page.records[0] as QelTransfer}
            onInvoice={() => setShowsInvoice(true)}
          />
        )}
      </RequestView>
      {transfer && invoice === INVOICE.none && (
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
      {transfer && invoice === INVOICE.issued && (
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
  const isDone = status === STATUS.done;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {status === STATUS.revoked && (
        <ThemeAppText bold>
          {t('transferRecord.item.rejectReason', { reason: transfer.rejectRemark ?? '' })}
        </ThemeAppText>
      )}
      <TransferDetail
        transfer={transfer}
        stamp={isDone && invoiceStatus === INVOICE.issued && 'invoice'}
      >
        {status === STATUS.waits && (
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
        {status === STATUS.waitsForSender && (
          <Steps>
            <TimelineItem
              active
              icon={<PersonIcon />}
              title={t('transferRecord.timeline.confirmedTitle')}
              desc={t('transferRecord.timeline.confirmedDesc')}
            />
            <TimelineItem
              active
              icon={<DocumentIcon />}
              title={t('transferRecord.timeline.voucherUploadedTitle')}
              desc={t('transferRecord.timeline.voucherUploadedDesc')}
            />
            <TimelineItem
              isLast
              icon={<CheckIcon />}
              title={t('transferRecord.timeline.secondConfirmTitle')}
              desc={t('transferRecord.timeline.secondConfirmDesc')}
            />
          </Steps>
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
