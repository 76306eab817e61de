import { useState } from 'react';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { makeOnce } from '@/core/request/make-once';
import { request } from '@/core/request/request';
import { DECLINED, SUCCESS } from '@/core/request/result';
import { captureAct } from '@/core/services/analytics';
import { useTranslation } from '@/localisation/i18n';
import { PayPasswordPopup } from '@/ui/overlays/PayPasswordPopup';
import { applyTransferV2 } from '../api';
import { reasonOf } from '../shared/failures';
import { Quantity } from '../shared/Quantity';
import { nameOf, type TransferRecipient } from './recipient';

/** Time for which the loading state stays visible after a response. */
const SETTLING_MS = 500;

/** The values that the user has confirmed. Later input does not change them. */
export type TransferOrder = {
  /** Yuan. */
  money: string;
  quantity: string;
  remark: string;
  /** URL of the accepted agreement. */
  protocolUrl: string;
};

type Props = {
  order: TransferOrder;
  recipient: TransferRecipient;
  visible: boolean;
  onClose: () => void;
  /** `isWaiting` is false if the user has closed the sheet before the response arrived. */
  onSuccess: (isWaiting: boolean) => void;
};

/** Sends a confirmed transfer with the transfer password. Each transfer needs an instance of its own. */
export function TransferPassword({ order, recipient, visible, onClose, onSuccess }: Props) {
  const { t } = useTranslation('payment');
  const { isOnTop } = useStack();
  const { ToastSuccess } = useToast();
  const [error, setError] = useState('');
  const isWaiting = useStillThere(visible);
  const isVisible = () => isWaiting() && isOnTop();
  const { money, quantity, remark, protocolUrl } = order;

  const submit = useAction(async (payPassword: string) => {
    const [amount, contractTotalAmount] = [Number(quantity), Number(money)];
    const figures = { amount, contract_total_amount: contractTotalAmount };
    const [failure] = await makeOnce({
      kind: 'transfer',
      summary: [nameOf(recipient), `${quantity} ${ASSET_CODE_QEL}`, `¥${money}`, remark],
      isWanted: isVisible,
      showsFailure: false,
      send: quiet =>
        applyTransferV2(
          {
            toUserId: recipient.id,
            amount,
            contractTotalAmount,
            payPassword,
            agreeProtocol: true,
            protocolUrl,
            remark,
          },
          quiet,
        ),
    });
    await pause(SETTLING_MS);
    if (!failure) {
      ToastSuccess(t('transferConfirm.submitSuccess'));
      captureAct('confirm_transfer_success', '确认转账成功', figures);
      return onSuccess(isWaiting());
    }
    const reason = reasonOf(failure) ?? t('transferConfirm.submitFailed');
    if (isWaiting()) setError(reason);
    if (!isVisible()) request.showFailure(failure);
    if (failure.code !== SUCCESS && failure.message !== DECLINED) {
      captureAct('confirm_transfer_fail', '确认转账失败', { ...figures, error_message: reason });
    }
  });

  return (
    <PayPasswordPopup
      visible={visible}
      title={t('transferConfirm.popup.title', { name: nameOf(recipient) })}
      desc={<Quantity amount={quantity} fontSize={32} />}
      loading={submit.busy}
      loadingText={t('transferConfirm.submitting')}
      errorText={error}
      onErrorClear={() => setError('')}
      onComplete={password => void submit.run(password)}
      onClose={() => {
        setError('');
        onClose();
      }}
    />
  );
}
