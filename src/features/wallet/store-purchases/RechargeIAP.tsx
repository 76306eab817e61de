import { useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { captureAct } from '@/core/services/analytics';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { getRechargeOrderPage, getuserAssetsList } from '../api';
import { RecentOrders } from '../orders/RecentOrders';
import { heldQel } from '../shared/held-qel';
import { AccountBalance } from './AccountBalance';
import { PaymentButton } from './PaymentButton';
import { RechargeOptions } from './RechargeOptions';
import { useIAP } from './use-iap';

const CANCELLED = 'user-cancelled';

/** Page for buying QEL in the App Store. */
export function RechargeIAP() {
  const { t } = useTranslation('payment');
  const userId = useUserInfo(state => state.user?.id);
  const { ToastSuccess, ToastFail } = useToast();
  const [selected, setSelected] = useState('');
  const holdings = useRequest(getuserAssetsList);
  const orders = useRequest(() => getRechargeOrderPage({ current: 1, size: 10 }));

  const reloadRecords = () => {
    void holdings.reload();
    void orders.reload();
  };
  const { products, purchasing, requestPurchase } = useIAP({
    onPurchaseSuccess: ({ productId }) => {
      captureAct('iap_payment_success', '支付成功', { product_id: productId });
      ToastSuccess(t('recharge.paySuccess'));
      setSelected('');
      reloadRecords();
      void products.reload();
    },
    onPurchasePending: reloadRecords,
    onPurchaseError: ({ code }) => {
      if (code !== CANCELLED) return;
      ToastFail(t('recharge.iapCancelled'));
      captureAct('iap_user_cancel_payment', '用户取消支付');
    },
  });

  const product = products.data?.find(({ id }) => id === selected);
  const pay = () => {
    if (!product) return ToastFail(t('rechargeIAP.pleaseSelectProduct'));
    captureAct('iap_comfirm_payment', '确认支付', { product_id: product.id });
    return requestPurchase(product.id);
  };
  const held = holdings.data && heldQel(holdings.data);
  const awaitsHoldings = holdings.loading && !holdings.data;
  const reload = async () => {
    await Promise.all([holdings.reload(), products.reload()]);
  };

  return (
    <SafeAreaViewPage
      showTopBgImg
      bottomInset={false}
      topNavBarProps={{ title: t('rechargeIAP.navTitle') }}
    >
      <RequestView
        request={{
          ...products,
          ...(awaitsHoldings && { data: undefined, loading: true }),
          reload,
        }}
        emptyText={t('rechargeIAP.loadFailed')}
        loadingText={t('rechargeIAP.loading')}
      >
        {offered => (
          <>
            <ScrollView contentContainerStyle={styles.page}>
              <AccountBalance {...held} request={holdings} />
              <RechargeOptions products={offered} productId={selected} setProductId={setSelected} />
              <RecentOrders
                list={(orders.data?.records ?? []).filter(order => order?.userId === userId)}
                request={orders}
              />
            </ScrollView>
            <PaymentButton product={product} busy={purchasing} onPress={pay} />
          </>
        )}
      </RequestView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({ page: { padding: 16, paddingBottom: 120 } });
