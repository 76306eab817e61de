import { orDash } from '@/core/formats/numbers';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { getOrderDetail, type TradeOrder } from '../api';
import { splitPair } from '../shared/currency-pair';
import { TransferStatus } from './TransferStatus';

export function OrderDetail() {
  const { t } = useTranslation('order');
  const { orderId = '' } = useRouteParams<'OrderDetail'>();
  const order = useRequest(() => getOrderDetail(orderId), [orderId], {
    when: Boolean(orderId),
  });
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('orderDetail.pageTitle') }}>
      <RequestView request={order} loadingText={t('orderDetail.loading')}>
        {known => <Detail order={known} />}
      </RequestView>
    </SafeAreaViewPage>
  );
}

const MARKET = 2;

function Detail({ order }: { order: TradeOrder }) {
  const { t } = useTranslation('order');
  const { base, quote } = splitPair(order.currencyPair);
  const inQuote = (value: number) => `${orDash(value)} ${quote}`;
  return (
    <ScrollView contentContainerStyle={styles.content}>
      <RadialGradientCanvas containerStyle={styles.card}>
        <View style={styles.head}>
          <TransferStatus align="center" status={order.status} />
          <ThemeAppText bold fontSize={30}>
            {base}
          </ThemeAppText>
          <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
            {t('orderDetail.createTime', { time: order.createTime })}
          </ThemeAppText>
        </View>
        <OrderInfoItem
          label={t('orderDetail.direction')}
          value={t(order.direction === 0 ? 'orderDetail.buy' : 'orderDetail.sell')}
        />
        <OrderInfoItem
          label={t('orderDetail.orderType')}
          value={t(
            order.orderType === MARKET ? 'orderDetail.marketOrder' : 'orderDetail.limitOrder',
          )}
        />
        <OrderInfoItem label={t('orderDetail.orderPrice')} value={inQuote(order.price)} />
        <OrderInfoItem label={t('orderDetail.avgPrice')} value={inQuote(order.avgPrice)} />
        <OrderInfoItem
          label={t('orderDetail.amountAndFilledAmount')}
          value={`${orDash(order.amount)} / ${orDash(order.filledAmount)}`}
        />
        <OrderInfoItem label={t('orderDetail.dealAmount')} value={inQuote(order.dealAmount)} />
        <OrderInfoItem label={t('orderDetail.orderId')} value={order.orderId} />
      </RadialGradientCanvas>
    </ScrollView>
  );
}

function OrderInfoItem({ label, value }: { label: string; value: string }) {
  return (
    <View style={styles.row}>
      <ThemeAppText lineHeight={20}>{label}</ThemeAppText>
      <ThemeAppText lineHeight={20} tone="secondary" style={styles.value}>
        {value}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 24, paddingTop: 20, paddingBottom: 40 },
  card: { gap: 14, paddingVertical: 24 },
  head: { alignItems: 'center', gap: 10, marginBottom: 12 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 16 },
  value: { flexShrink: 1, marginLeft: 'auto', textAlign: 'right' },
});
