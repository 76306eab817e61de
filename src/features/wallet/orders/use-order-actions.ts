import { useRecordAction } from '@/core/hooks/use-action';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { cancelRechargeOrder, getRechargeOrderPage, type RechargeOrderRecord } from '../api';
import { RechargeStatusEnum } from '../shared/recharge-codes';
import { addClosedOrder } from './closed-orders';
import { usePayOrder } from './use-pay-order';

/**
 * Cancels or pays an unpaid order. `reload` is called after each attempt, since the order may have changed even if
 * the attempt has failed.
 */
export const useOrderActions = (reload: (id: string) => Promise<unknown>) => {
  const { t } = useTranslation('payment');
  const { ToastSuccess } = useToast();
  const pay = usePayOrder();

  const cancel = useRecordAction(async id => {
    const [failure] = await carryOut(
      quiet => cancelRechargeOrder(id, quiet),
      async quiet => {
        const [, page] = await getRechargeOrderPage({ current: 1, size: 10, id }, quiet);
        return page?.records?.[0]?.status === RechargeStatusEnum.CANCELLED;
      },
    );
    if (!failure) addClosedOrder(id);
    await reload(id);
    if (!failure) ToastSuccess(t('recharge.actionTips.cancelSuccess'));
  });
  const confirmFirst = (message: string, onPress: () => Promise<void>) =>
    MyAlert.alert(t('recharge.actionTips.operationTip'), message, [
      { text: 'common:actions.cancel' },
      { text: 'common:actions.confirm', isLinearGradient: true, onPress: () => void onPress() },
    ]);

  return {
    onCancel: ({ id }: RechargeOrderRecord) =>
      confirmFirst(t('recharge.actionTips.cancelConfirm'), () => cancel(id)),
    onPlay: ({ id }: RechargeOrderRecord) =>
      confirmFirst(t('recharge.actionTips.payConfirm'), async () => {
        await pay(id);
        await reload(id);
      }),
  };
};
