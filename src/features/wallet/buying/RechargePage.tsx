import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import {
  getRechargeOrderPage,
  getRemainingQuota,
  getuserAssetsList,
  type RechargeOrderRecord,
} from '../api';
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
  const reload = () => [orders, holdings, quota].forEach(request => void request.reload());

  /** Orders changed by an action, shown until the reloaded list arrives. */
  const [changed, setChanged] = useState<Readonly<Record<string, RechargeOrderRecord>>>({});
  const [shownData, setShownData] = useState(orders.data);
  if (shownData !== orders.data) {
    setShownData(orders.data);
    setChanged({});
  }
  const actions = useOrderActions(order => {
    setChanged(old => ({ ...old, [order.id]: order }));
    reload();
  });
  const records = (orders.data?.records ?? []).filter(Boolean);

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('recharge.navTitle') }}>
      <KeyboardScrollView contentContainerStyle={styles.page}>
        <RechargeAction holdings={holdings} quota={quota} onChange={reload} />
        <RecentOrders
          list={records.map(order => changed[order.id] ?? order)}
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
