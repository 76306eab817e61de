import { useRecordAction } from '@/core/hooks/use-action';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import { useTranslation } from '@/localisation/i18n';
import { cancelRechargeOrder, getRechargeOrderPage, type RechargeOrderRecord } from '../api';
import { RechargeStatusEnum } from '../shared/recharge-codes';
import { addClosedOrder } from './closed-orders';
import { usePayOrder } from './use-pay-order';

const readOrder = async (id: string, quiet?: Quiet) => {
  const [, page] = await getRechargeOrderPage({ current: 1, size: 10, id }, quiet);
  return page?.records?.[0];
};

/** Cancels or pays an unpaid order. `onChange` receives the reloaded order, and may reload more. */
export const useOrderActions = (onChange: (order: RechargeOrderRecord) => unknown) => {
  const { t } = useTranslation('payment');
  const { ToastSuccess } = useToast();
  const pay = usePayOrder();

  const reload = async (id: string) => {
    const order = await readOrder(id);
    if (order) await onChange(order);
  };
  const cancel = useRecordAction(async id => {
    const [failure] = await carryOut(
      quiet => cancelRechargeOrder(id, quiet),
      async quiet => (await readOrder(id, quiet))?.status === RechargeStatusEnum.CANCELLED,
    );
    if (failure) return;
    addClosedOrder(id);
    await reload(id);
    ToastSuccess(t('recharge.actionTips.cancelSuccess'));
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
        // the order may have changed even if Alipay reported no success
        await reload(id);
      }),
  };
};
