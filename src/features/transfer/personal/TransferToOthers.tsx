import { ScrollView, StyleSheet, View } from 'react-native';
import { sendEvent } from '@/core/events';
import { useRequest, type RequestState } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { TRANSFER_STATUS, type QelTransfer } from '../api';
import { VoucherRow } from '../shared/VoucherRow';
import { SenderDecision } from './SenderDecision';
import { readSentTransfer, type SentTransfer } from './sent-transfer';
import { StepsPanel, TransferDetail } from './TransferDetail';
import { TransferSteps } from './TransferSteps';

/** Details of a transfer that the user has sent. */
export function TransferToOthers() {
  const { t } = useTranslation('payment');
  const { id } = useRouteParams<'TransferToOthers'>();
  const { showLoading, hideLoading } = useToast();
  const { isOnTop } = useStack();
  const sent = useRequest(() => readSentTransfer(id), [id]);
  const reload = async () => {
    // the list of transfers, open below this screen, shows the same one
    sendEvent('SENT_TRANSFER_CHANGED', { id });
    await sent.reload();
  };
  const refresh = async () => {
    if (!isOnTop()) return reload();
    showLoading(t('transferRecord.actions.refreshing'));
    await reload();
    return hideLoading();
  };
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferRecord.toOthersTitle') }}>
      <RequestView
        request={sent}
        isEmpty={({ transfer }) => !transfer}
        loadingText={t('transfer.loading')}
      >
        {({ transfer, ...vouchers }) =>
          transfer && (
            <Content
              transfer={transfer}
              {...vouchers}
              refresh={refresh}
              request={{ ...sent, reload }}
            />
          )
        }
      </RequestView>
    </SafeAreaViewPage>
  );
}

type ContentProps = SentTransfer & {
  transfer: QelTransfer;
  refresh: () => Promise<void>;
  request: RequestState<SentTransfer>;
};

function Content({ transfer, vouchers, vouchersError, refresh, request }: ContentProps) {
  const { t } = useTranslation('payment');
  const { reload } = request;
  const { status } = transfer;
  const awaitsSender = status === TRANSFER_STATUS.awaitsSender;
  const isRejectedByRecipient = status === TRANSFER_STATUS.rejectedByRecipient;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      <ReloadLine requests={[request]} />
      {isRejectedByRecipient && (
        <ThemeAppText bold>{t('transferRecord.item.rejectMsg')}</ThemeAppText>
      )}
      {status === TRANSFER_STATUS.rejectedBySender && (
        <View style={styles.reason}>
          <ThemeAppText bold>{t('transferRecord.item.rejectTitle')}</ThemeAppText>
          <ThemeAppText>
            {t('transferRecord.item.rejectReason', { reason: transfer.rejectRemark ?? '' })}
          </ThemeAppText>
        </View>
      )}
      <TransferDetail transfer={transfer} sign="-" stamp={isRejectedByRecipient && 'closed'}>
        {awaitsSender && (
          <VoucherRow
            paths={vouchers}
            missing={vouchersError && <ReloadLine requests={[{ error: vouchersError, reload }]} />}
          />
        )}
        {status === TRANSFER_STATUS.awaitsRecipient && (
          <StepsPanel>
            <TransferSteps
              reached={1}
              steps={[
                {
                  title: t('transferRecord.item.receiverConfirm'),
                  desc: t('transferRecord.item.waitingReceiverConfirm'),
                  status: t('transferRecord.item.processing'),
                },
                {
                  title: t('transferRecord.item.uploadVoucher'),
                  desc: t('transferRecord.item.receiverUploadVoucher'),
                },
                {
                  title: t('transferRecord.item.secondConfirm'),
                  desc: t('transferRecord.item.confirmToComplete'),
                },
              ]}
            />
          </StepsPanel>
        )}
      </TransferDetail>
      {awaitsSender && <SenderDecision transfer={transfer} refresh={refresh} reload={reload} />}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  reason: { gap: 4 },
});
