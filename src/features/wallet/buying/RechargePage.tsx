import { StyleSheet } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { getRechargeOrderPage, getRemainingQuota, getuserAssetsList } from '../api';
import { RecentOrders } from '../orders/RecentOrders';
import { useOrderActions } from '../orders/use-order-actions';
import { RechargeAction } from './RechargeAction';

/** Page for buying QEL with Alipay. */
export function RechargePage() {
  const { t } = useTranslation('payment');
  const userId = useUserInfo(state => state.user?.id);
  const orders = useRequest(
    () => getRechargeOrderPage({ current: 1, size: 10, ...(userId && { userId }) }),
    [userId],
    { onFocus: true },
  );
  const holdings = useRequest(getuserAssetsList, [userId], { onFocus: true });
  const quota = useRequest(getRemainingQuota, [userId], { onFocus: true });
  const reload = () => Promise.all([orders, holdings, quota].map(request => request.reload()));
  const actions = useOrderActions(reload);

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('recharge.navTitle') }}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <RechargeAction holdings={holdings} quota={quota} onChange={reload} />
        <RecentOrders
          list={(orders.data?.records ?? []).filter(Boolean)}
          request={orders}
          {...actions}
        />
      </KeyboardScrollView>
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { paddingHorizontal: 16, paddingVertical: 16, gap: 46 },
});
