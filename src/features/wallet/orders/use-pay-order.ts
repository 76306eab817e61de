import { isPreprod, isQvstage } from '@/core/environments';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { isObject } from '@/core/type-guards';
import { alipay } from '@/device/alipay';
import { useTranslation } from '@/localisation/i18n';
import { confirmPayRechargeOrder } from '../api';
import { addClosedOrder } from './closed-orders';

const PAID = '9000';

if (isQvstage || isPreprod) alipay.useSandbox(true);

/** Reason for a failed payment, from the platform's response or Alipay's error. */
const reasonOf = (failure: unknown) => {
  if (!isObject(failure)) return '';
  const { msg, userInfo } = failure as { msg?: unknown; userInfo?: { memo?: unknown } };
  const reason = msg ?? userInfo?.memo;
  return typeof reason === 'string' ? reason : '';
};

/** Pays a saved order with Alipay, one at a time. Resolves to whether it was paid. */
export const usePayOrder = () => {
  const { t } = useTranslation('payment');
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { isOnTop } = useStack();

  const pay = async (id: string) => {
    showLoading(t('recharge.paying'));
    try {
      const [failure, orderText] = await confirmPayRechargeOrder(id);
      if (failure) return false;
      // instead of an order string, the response can be an envelope with an error message
      if (typeof orderText !== 'string') throw orderText;
      // the login may have ended meanwhile, or a link may have opened another page
      if (!isOnTop() || (await alipay.pay(orderText)) !== PAID) return false;
      addClosedOrder(id);
      hideLoading();
      ToastSuccess(t('recharge.paySuccess'));
      return true;
    } catch (failure) {
      hideLoading();
      ToastFail(reasonOf(failure) || t('recharge.payFailed'));
      return false;
    } finally {
      hideLoading();
    }
  };
  const { run } = useAction(pay);
  return async (id: string) => (await run(id)) ?? false;
};
