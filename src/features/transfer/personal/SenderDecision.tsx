import { useState } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { carryOut } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { captureAct } from '@/core/services/analytics';
import { useTranslation } from '@/localisation/i18n';
import { PayPasswordPopup } from '@/ui/overlays/PayPasswordPopup';
import { confirmDoTransfer, TRANSFER_STATUS, type QelTransfer } from '../api';
import { reasonOf } from '../shared/failures';
import { Quantity } from '../shared/Quantity';
import { partyOf } from './RecordCard';
import { RejectPopup } from './RejectPopup';
import { findSentTransfer } from './sent-transfer';
import { ToBeConfirmed } from './ToBeConfirmed';

/** Statuses after the sender has confirmed a transfer. */
const CONFIRMED: readonly unknown[] = [
  TRANSFER_STATUS.processing,
  TRANSFER_STATUS.done,
  TRANSFER_STATUS.failed,
];

type Props = {
  transfer: QelTransfer;
  /** Reloads the transfer with a loading toast. */
  refresh: () => Promise<void>;
  reload: () => Promise<void>;
};

/** Lets the sender complete a transfer with the transfer password, or reject its vouchers with a reason. */
export function SenderDecision({ transfer, refresh, reload }: Props) {
  const { t } = useTranslation('payment');
  const { isOnTop } = useStack();
  const [sheet, setSheet] = useState<'password' | 'reject'>();
  const [error, setError] = useState('');
  /** True after the decision, even while the page still shows the old status. */
  const [isDecided, setDecided] = useState(false);
  const name = partyOf(transfer.toUserName, transfer.toUserRealNameMasked);

  const confirm = useAction(async (payPassword: string) => {
    const [failure] = await carryOut(
      quiet => confirmDoTransfer({ id: transfer.id, payPassword }, quiet),
      async quiet => CONFIRMED.includes((await findSentTransfer(transfer.id, quiet))[1]?.status),
      false,
    );
    if (failure) {
      if (!isOnTop()) request.showFailure(failure);
      await reload();
      return setError(reasonOf(failure) ?? t('transferConfirm.submitFailed'));
    }
    setSheet(undefined);
    setDecided(true);
    captureAct('confirm_again_to_transfer_success', '二次确认转账成功');
    await refresh();
  });
  return (
    <>
      {!isDecided && (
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
        // must stay open until the response arrives, so that the user can't reject the transfer meanwhile
        onClose={() => !confirm.busy && setSheet(undefined)}
      />
      <RejectPopup
        visible={sheet === 'reject'}
        info={transfer}
        isRejected={async quiet => {
          const [, current] = await findSentTransfer(transfer.id, quiet);
          return current?.status === TRANSFER_STATUS.rejectedBySender;
        }}
        desc={t('transferRecord.item.rejectConfirm', { name })}
        onClose={() => setSheet(undefined)}
        onFailure={reload}
        onSuccess={() => {
          setSheet(undefined);
          setDecided(true);
          captureAct('reject_transfer_success', '已驳回转账');
          void refresh();
        }}
      />
    </>
  );
}
