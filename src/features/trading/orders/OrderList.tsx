import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRecordAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import { MyAlert } from '@/core/overlays/alert';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, QUIET } from '@/core/request/carry-out';
import { mayHaveSucceeded } from '@/core/request/result';
import { captureAct } from '@/core/services/analytics';
import { useUserSettings } from '@/core/stores/settings';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList, type PullRefreshListHandle } from '@/media/lists/PullRefreshList';
import { DaysButton } from '@/ui/calendar/DaysButton';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { ScalePage } from '@/ui/overlays/ScalePage';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { NewTabs } from '@/ui/tabs/NewTabs';
import {
  cancelOrder,
  getMarketTickers,
  getOrderDetail,
  type MarketTicker,
  type OrderDirection,
  type OrderFilters,
  type TradeOrder,
} from '../api';
import { ASKS_FIRST } from '../confirmation';
import { ordersChanged, useOrderVersion } from '../shared/order-version';
import { CurrencyPairList } from './CurrencyPairList';
import { ORDER_TABS, ORDER_TAB_KEYS, type OrderTab } from './order-tabs';
import { OrderItem } from './OrderItem';
import { SearchItem } from '@/ui/search/SearchItem';

/** Status of a cancelled order. */
const CANCELLED = 6;

/** The user's orders, in tabs for open orders, all orders and trades. */
export function OrderList() {
  const { t } = useTranslation('order');
  const { push } = useStack();
  const { ToastSuccess, ToastFail } = useToast();
  const { showActionSheet } = useActionSheet();
  const { tradeSettings } = useUserSettings();
  const { currencyPair = '', type } = useRouteParams<'OrderList'>();
  const tickers = useRequest(() => getMarketTickers());
  const pairs = Array.isArray(tickers.data)
    ? tickers.data.filter(ticker => ticker?.currencyPair)
    : [];

  const version = useOrderVersion();
  const list = useRef<PullRefreshListHandle<TradeOrder>>(null);
  const [tab, setTab] = useState<OrderTab>(
    ORDER_TAB_KEYS.find(key => key === type) ?? 'CurrentOrder',
  );
  const [filters, setFilters] = useState<Omit<OrderFilters, 'statusList'>>({ currencyPair });
  const [expanded, setExpanded] = useState<string>();
  const [isChoosingPair, setChoosingPair] = useState(false);
  const [chosenPair, setChosenPair] = useState<string>();
  const { api, statusList } = ORDER_TABS[tab];

  const filter = (change: Partial<OrderFilters>) => setFilters(old => ({ ...old, ...change }));
  const collapse = () => setExpanded(undefined);
  const close = () => setChoosingPair(false);

  const chooseDirection = () =>
    showActionSheet({
      title: t('orderList.directionDesc'),
      actions: [
        { name: t('orderList.buy'), key: 0 },
        { name: t('orderList.sell'), key: 1 },
      ],
      closeOnClickAction: true,
      onSelect: ({ key }) => {
        filter({ direction: key as OrderDirection });
        collapse();
      },
    });
  const choosePair = (ticker: MarketTicker) => {
    const isChosen = ticker.currencyPair === filters.currencyPair;
    setChosenPair(isChosen ? '' : ticker.currencyPair);
    collapse();
    close();
  };
  /** Called when the page is back at full size: loaded while scaled down, the list would keep wrong row sizes. */
  const filterByPair = () => {
    if (chosenPair !== undefined) filter({ currencyPair: chosenPair });
    setChosenPair(undefined);
  };

  const confirmCancelOrder = useRecordAction(async orderId => {
    const [error] = await carryOut(
      quiet => cancelOrder(orderId, quiet),
      async quiet => (await getOrderDetail(orderId, quiet))[1]?.status === CANCELLED,
    );
    if (error) {
      // show its current status: it may have been filled or closed in the meantime
      const [, order] = await getOrderDetail(orderId, QUIET);
      if (order) list.current?.updateItem(order);
      else if (mayHaveSucceeded(error)) ordersChanged();
      return;
    }
    ToastSuccess(t('orderList.cancelSuccess'));
    list.current?.removeItem(order => order.orderId === orderId);
  });
  const handleCancelOrder = (orderId: string) => {
    captureAct('trade_cancel_order', '撤单', { order_id: orderId });
    const cancel = () => confirmCancelOrder(orderId);
    if (tradeSettings.cancelAllPrompt !== ASKS_FIRST) return void cancel();
    MyAlert.alert(t('orderList.cancelConfirmTitle'), t('orderList.cancelConfirmMsg'), cancel);
  };
  const handleRedirect = (to: 'detail' | 'product', order: TradeOrder) => {
    if (to === 'detail') return push('OrderDetail', { orderId: order.orderId });
    const ticker = pairs.find(pair => pair.currencyPair === order.currencyPair);
    if (ticker) {
      return push('Market', {
        projectId: String(ticker.projectId),
        currencyPair: order.currencyPair,
      });
    }
    if (tickers.data !== undefined) return ToastFail(t('orderList.productNotFound'));
    ToastFail(t(tickers.error ? 'common:error.requestFailed' : 'common:status.loading'));
    if (tickers.error) void tickers.reload();
  };

  const { direction } = filters;
  const isListed = pairs.some(pair => pair.currencyPair === filters.currencyPair);
  return (
    <ScalePage
      isScale={isChoosingPair}
      label={t('orderList.currencyPairDesc')}
      onClose={close}
      onClosed={filterByPair}
      renderContent={() => (
        <CurrencyPairList
          list={pairs}
          request={tickers}
          value={filters.currencyPair}
          onClose={close}
          onSelect={choosePair}
        />
      )}
    >
      <SafeAreaViewPage
        showTopBgImg
        topNavBarProps={{
          title: t('orderList.pageTitle'),
          renderRight: (
            <DaysButton
              onDays={(start, end) =>
                filter({ startTime: start?.getTime(), endTime: end?.getTime() })
              }
            />
          ),
        }}
      >
        <NewTabs
          scrollEnabled
          tabList={ORDER_TAB_KEYS.map(key => ({ key, name: t(ORDER_TABS[key].label) }))}
          value={tab}
          setValue={key => {
            setTab(key);
            collapse();
          }}
          containerStyle={styles.tabs}
        />
        <View style={styles.filters}>
          <SearchItem
            text={
              direction === undefined ? '' : t(direction === 0 ? 'orderList.buy' : 'orderList.sell')
            }
            placeholderText={t('orderList.direction')}
            onPress={chooseDirection}
            onClear={() => filter({ direction: undefined })}
          />
          <SearchItem
            // if the pairs failed to load, the filter must still be visible
            text={isListed || tickers.error ? filters.currencyPair : ''}
            placeholderText={t('orderList.currencyPair')}
            onPress={() => setChoosingPair(true)}
            onClear={() => filter({ currencyPair: '' })}
          />
        </View>
        <PullRefreshList
          key={`${tab}/${version}`}
          ref={list}
          api={api}
          params={{ ...filters, statusList: [...statusList] }}
          keyName="orderId"
          onLoadEnd={collapse}
          contentContainerStyle={styles.list}
          renderItem={order => (
            <OrderItem
              order={order}
              isExpanded={expanded !== undefined && order.orderId === expanded}
              onToggle={() => setExpanded(order.orderId === expanded ? undefined : order.orderId)}
              onCancel={handleCancelOrder}
              onRedirect={handleRedirect}
            />
          )}
        />
      </SafeAreaViewPage>
    </ScalePage>
  );
}

const styles = StyleSheet.create({
  tabs: { marginTop: 8, marginBottom: 12, marginLeft: 24 },
  filters: { flexDirection: 'row', gap: 12, paddingHorizontal: 24, paddingBottom: 12 },
  list: { gap: 12, paddingHorizontal: 24, paddingTop: 4, paddingBottom: 40 },
});
