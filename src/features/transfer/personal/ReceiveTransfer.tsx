import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getReceiveTransferRecords, type QelTransfer } from '../api';
import { TransferInvoice } from '../invoices/TransferInvoice';
import { CheckIcon, DocumentIcon, PersonIcon, TimelineItem } from './TimelineItem';
import { DONE, TransferDetail } from './TransferDetail';

const WAITS = 0;
const WAITS_FOR_SENDER = 4;
const REVOKED = 6;

/** A transfer that came in from another user. */
export function ReceiveTransfer() {
  const { t } = useTranslation('payment');
  const { id } = useRouteParams<'ReceiveTransfer'>();
  const records = useRequest(
    () => getReceiveTransferRecords({ current: 1, size: 10, transferId: id, id: '' }),
    [id],
    { onFocus: true },
  );
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferRecord.receiveTitle') }}>
      <RequestView request={records} isEmpty={page => !page.records?.[0]}>
        {page => <Content transfer={page.records[0] as QelTransfer} reload={records.reload} />}
      </RequestView>
    </SafeAreaViewPage>
  );
}

type ContentProps = { transfer: QelTransfer; reload: () => Promise<void> };

function Content({ transfer, reload }: ContentProps) {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const { bg } = useTheme();
  const { status } = transfer;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {status === REVOKED && (
        <ThemeAppText bold>
          {t('transferRecord.item.rejectReason', { reason: transfer.rejectRemark ?? '' })}
        </ThemeAppText>
      )}
      <TransferDetail transfer={transfer}>
        {status === WAITS && (
          <Button
            fill
            size="large"
            onPress={() => push('MessageCenter')}
            containerStyle={styles.button}
          >
            {t('transferRecord.actions.confirmInMessage')}
          </Button>
        )}
        {status === WAITS_FOR_SENDER && (
          <View style={[styles.steps, { backgroundColor: bg.bgColorTertiary }]}>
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
          </View>
        )}
        {status === DONE && transfer.invoiceStatus && (
          <TransferInvoice transfer={transfer} status={transfer.invoiceStatus} reload={reload} />
        )}
      </TransferDetail>
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  button: { marginTop: 16 },
  steps: { marginTop: 16, padding: 16, borderRadius: 16 },
});
