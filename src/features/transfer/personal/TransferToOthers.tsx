import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import type { ApiResult, RequestFailure } from '@/core/request/result';
import { captureAct } from '@/core/services/analytics';
import { useTranslation } from '@/localisation/i18n';
import { PayPasswordPopup } from '@/ui/overlays/PayPasswordPopup';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine, RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import {
  confirmDoTransfer,
  getApplyTransferInfo,
  getSendTransferRecords,
  type QelTransfer,
} from '../api';
import { reasonOf } from '../shared/failures';
import { Quantity } from '../shared/Quantity';
import { VoucherRow } from '../shared/VoucherRow';
import { partyOf } from './RecordCard';
import { RejectPopup } from './RejectPopup';
import { CheckIcon, DocumentIcon, PersonIcon, TimelineItem } from './TimelineItem';
import { ToBeConfirmed } from './ToBeConfirmed';
import { Steps, TransferDetail } from './TransferDetail';
import { STATUS } from './TransferStatus';

const findTransfer = async (
  id: string,
  quiet?: Quiet,
): Promise<ApiResult<QelTransfer | undefined>> => {
  const query = { current: 1, size: 10, transferId: id, id: '' } as const;
  const [failure, page] = await getSendTransferRecords(query, quiet);
  return failure ? [failure, undefined] : [null, page?.records?.[0]];
};

/** With its vouchers, which the sender looks at before the last word. */
const readTransfer = async (id: string): Promise<ApiResult<Sent>> => {
  const [failure, transfer] = await findTransfer(id);
  if (failure) return [failure, undefined];
  const [unseen, shown] =
    transfer?.status === STATUS.waitsForSender ? await getApplyTransferInfo(id) : [];
  return [null, { transfer, vouchers: shown?.paymentVoucherPaths ?? [], unseen }];
};

type Sent = {
  transfer?: QelTransfer;
  vouchers: string[];
  /** Why the vouchers could not be read. */
  unseen?: RequestFailure | null;
};

/** A transfer that the user has sent. Once the recipient has shown vouchers, the sender has the last word. */
export function TransferToOthers() {
  const { t } = useTranslation('payment');
  const { id } = useRouteParams<'TransferToOthers'>();
  const { showLoading, hideLoading } = useToast();
  const { isOnTop } = useStack();
  const sent = useRequest(() => readTransfer(id), [id]);
  const refresh = async () => {
    if (!isOnTop()) return;
    showLoading(t('transferRecord.actions.refreshing'));
    await sent.reload();
    hideLoading();
  };
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferRecord.toOthersTitle') }}>
      <RequestView
        request={sent}
        isEmpty={({ transfer }) => !transfer}
        loadingText={t('transfer.loading')}
      >
        {({ transfer, ...shown }) =>
          transfer && (
            <Content transfer={transfer} {...shown} refresh={refresh} reload={sent.reload} />
          )
        }
      </RequestView>
    </SafeAreaViewPage>
  );
}

type WordProps = {
  transfer: QelTransfer;
  /** Reads the transfer again, and says so. */
  refresh: () => Promise<void>;
  reload: () => Promise<void>;
};

function Content({ vouchers, unseen, ...word }: WordProps & Omit<Sent, 'transfer'>) {
  const { t } = useTranslation('payment');
  const { transfer } = word;
  const { status } = transfer;
  const awaitsUser = status === STATUS.waitsForSender;
  return (
    <ScrollView contentContainerStyle={styles.page}>
      {status === STATUS.refused && (
        <ThemeAppText bold>{t('transferRecord.item.rejectMsg')}</ThemeAppText>
      )}
      {status === STATUS.revoked && (
        <View style={styles.reason}>
          <ThemeAppText bold>{t('transferRecord.item.rejectTitle')}</ThemeAppText>
          <ThemeAppText>
            {t('transferRecord.item.rejectReason', { reason: transfer.rejectRemark ?? '' })}
          </ThemeAppText>
        </View>
      )}
      <TransferDetail transfer={transfer} sign="-" stamp={status === STATUS.refused && 'closed'}>
        {awaitsUser && (
          <VoucherRow
            paths={vouchers}
            missing={unseen && <ReloadLine requests={[{ error: unseen, reload: word.reload }]} />}
          />
        )}
        {status === STATUS.waits && (
          <Steps>
            <TimelineItem
              active
              icon={<PersonIcon />}
              title={t('transferRecord.item.receiverConfirm')}
              desc={t('transferRecord.item.waitingReceiverConfirm')}
              status={t('transferRecord.item.processing')}
            />
            <TimelineItem
              icon={<DocumentIcon />}
              title={t('transferRecord.item.uploadVoucher')}
              desc={t('transferRecord.item.receiverUploadVoucher')}
            />
            <TimelineItem
              isLast
              icon={<CheckIcon />}
              title={t('transferRecord.item.secondConfirm')}
              desc={t('transferRecord.item.confirmToComplete')}
            />
          </Steps>
        )}
      </TransferDetail>
      {awaitsUser && <LastWord {...word} />}
    </ScrollView>
  );
}

/** What the sender's confirmation leads to. */
const CONFIRMED: readonly unknown[] = [STATUS.runs, STATUS.done, STATUS.failed];

/** The transfer password completes the transfer, a reason rejects its vouchers. */
function LastWord({ transfer, refresh, reload }: WordProps) {
  const { t } = useTranslation('payment');
  const [sheet, setSheet] = useState<'password' | 'reject'>();
  const [error, setError] = useState('');
  /** Said, though the page may not show it yet. */
  const [isSaid, setSaid] = useState(false);
  const name = partyOf(transfer.toUserName, transfer.toUserRealNameMasked);

  const confirm = useAction(async (payPassword: string) => {
    const [failure] = await carryOut(
      quiet => confirmDoTransfer({ id: transfer.id, payPassword }, quiet),
      async quiet => CONFIRMED.includes((await findTransfer(transfer.id, quiet))[1]?.status),
    );
    if (failure) {
      await reload();
      return setError(reasonOf(failure) ?? t('transferConfirm.submitFailed'));
    }
    setSheet(undefined);
    setSaid(true);
    captureAct('confirm_again_to_transfer_success', '二次确认转账成功');
    await refresh();
  });
  return (
    <>
      {!isSaid && (
        <ToBeConfirmed
          onConfirm={() => {
            setSheet('password');
            captureAct('confirm_again_to_transfer', '二次确认转账');
          }}
          onReject={() => {
            captureAct('reject_transfer', '驳回转账');
            setSheet('reject');
          }}
        />
      )}
      <PayPasswordPopup
        visible={sheet === 'password'}
        title={t('transferRecord.actions.transferTo', { name })}
        desc={<Quantity amount={transfer.amount} />}
        loading={confirm.busy}
        errorText={error}
        onErrorClear={() => setError('')}
        onComplete={password => void confirm.run(password)}
        // the other way out stays closed until the answer is there
        onClose={() => !confirm.busy && setSheet(undefined)}
      />
      <RejectPopup
        visible={sheet === 'reject'}
        info={transfer}
        isRejected={async quiet =>
          (await findTransfer(transfer.id, quiet))[1]?.status === STATUS.revoked
        }
        desc={t('transferRecord.item.rejectConfirm', { name })}
        onClose={() => setSheet(undefined)}
        onFailure={reload}
        onSuccess={() => {
          setSheet(undefined);
          setSaid(true);
          captureAct('reject_transfer_success', '已驳回转账');
          void refresh();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  reason: { gap: 4 },
});
