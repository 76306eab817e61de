import { isPreprod, isQvstage } from '@/core/environments';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { isObject } from '@/core/type-guards';
import { alipay } from '@/device/alipay';
import { useTranslation } from '@/localisation/i18n';
import { confirmPayRechargeOrder } from '../api';
import { notePaid } from './paid-orders';

const PAID = '9000';

if (isQvstage || isPreprod) alipay.useSandbox(true);

/** What the platform or Alipay says about a payment that did not come about. */
const reasonOf = (failure: unknown) => {
  if (!isObject(failure)) return '';
  const { msg, userInfo } = failure as { msg?: unknown; userInfo?: { memo?: unknown } };
  const reason = msg ?? userInfo?.memo;
  return typeof reason === 'string' ? reason : '';
};

/** Pays a saved order in Alipay, one at a time, and tells whether it was paid. */
export const usePayOrder = () => {
  const { t } = useTranslation('payment');
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const { isOnTop } = useStack();

  const pay = async (id: string) => {
    showLoading(t('recharge.paying'));
    try {
      const [failure, orderText] = await confirmPayRechargeOrder(id);
      if (failure) return false;
      // the platform says in an envelope why there is nothing to pay
      if (typeof orderText !== 'string') throw orderText;
      // the login may have ended meanwhile, or a link have led elsewhere
      if (!isOnTop() || (await alipay.pay(orderText)) !== PAID) return false;
      notePaid(id);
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
