import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { cancelRechargeOrder, getRechargeOrderPage, type RechargeOrderRecord } from '../api';
import { usePayOrder } from './use-pay-order';

/** Cancels an order or pays it after all; `onChange` receives the order as it then stands. */
export const useOrderActions = (onChange: (order: RechargeOrderRecord) => void) => {
  const { t } = useTranslation('payment');
  const { ToastSuccess } = useToast();
  const pay = usePayOrder();

  const reload = async (id: string) => {
    const [, page] = await getRechargeOrderPage({ current: 1, size: 10, id });
    const [order] = page?.records ?? [];
    if (order) onChange(order);
  };
  const ask = (message: string, onPress: () => Promise<void>) =>
    MyAlert.alert(t('recharge.actionTips.operationTip'), message, [
      { text: 'common:actions.cancel' },
      { text: 'common:actions.confirm', isLinearGradient: true, onPress: () => void onPress() },
    ]);

  return {
    onCancel: ({ id }: RechargeOrderRecord) =>
      ask(t('recharge.actionTips.cancelConfirm'), async () => {
        const [failure] = await cancelRechargeOrder(id);
        if (failure) return;
        await reload(id);
        ToastSuccess(t('recharge.actionTips.cancelSuccess'));
      }),
    onPlay: ({ id }: RechargeOrderRecord) =>
      ask(t('recharge.actionTips.payConfirm'), async () => {
        if (await pay(id)) await reload(id);
      }),
  };
};
