import { orDash } from '@/core/formats/numbers';
import { StyleSheet, View } from 'react-native';
import { browserStyle } from '@/device/browser-style';
import { useTranslation } from '@/localisation/i18n';
import { ThemeAppText } from '@/ui/theme/components';
import type { TradeOrder } from '../api';
import { splitPair } from '../shared/currency-pair';
import { exchangedValue } from './exchanged-value';
import { TransferStatus } from './TransferStatus';

/** Front of an order card: product, side, status and amounts. */
export function OrderFace({ order }: { order: TradeOrder }) {
  const { t, language } = useTranslation('order');
  const { base, quote } = splitPair(order.currencyPair);
  const both = (one: string, other: string) => `${one} / ${other}`;
  const isChinese = language === 'zh';
  const status = <TransferStatus align="center" status={order.status} />;
  const figures = [
    {
      label: both(t('orderList.list.orderQuantity'), t('orderList.list.executedQuantity')),
      value: both(orDash(order.amount), orDash(order.filledAmount)),
    },
    {
      label: both(t('orderList.list.orderPrice'), t('orderList.list.averagePrice')),
      value: both(orDash(order.price), orDash(order.avgPrice)),
    },
    { label: t('orderList.list.turnover'), value: exchangedValue(order) },
  ];
  return (
    <View style={{ minHeight: isChinese ? 126 : 152 }}>
      <View style={[styles.line, styles.head]}>
        <ThemeAppText bold fontSize={22} lineHeight={26} style={styles.base}>
          {base}
          {quote !== '' && (
            <ThemeAppText fontSize={12} tone="secondary">
              {` ${orDash(order.price)}${quote}`}
            </ThemeAppText>
          )}
        </ThemeAppText>
        <ThemeAppText bold lineHeight={26} style={styles.whole}>
          {t(order.direction === 0 ? 'orderList.buy' : 'orderList.sell')}
        </ThemeAppText>
        {isChinese && status}
      </View>
      <View style={[styles.line, styles.wraps]}>
        <ThemeAppText fontSize={12} lineHeight={16} tone="secondary">
          {order.createTime}
        </ThemeAppText>
        {!isChinese && <View style={styles.atRight}>{status}</View>}
      </View>
      <View style={isChinese ? styles.grid : styles.rows}>
        {figures.map(({ label, value }, place) => (
          <View key={place} style={isChinese ? place < 2 && styles.cell : styles.row}>
            <ThemeAppText fontSize={isChinese ? 10 : 11} lineHeight={14} tone="secondary">
              {label}
            </ThemeAppText>
            <ThemeAppText fontSize={12} lineHeight={16} style={!isChinese && styles.atRight}>
              {value}
            </ThemeAppText>
          </View>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', columnGap: 8 },
  head: { paddingTop: 10 },
  wraps: { flexWrap: 'wrap' },
  base: { flex: 1, minWidth: 0, ...browserStyle({ wordBreak: 'break-word' }) },
  whole: { flexShrink: 0 },
  atRight: { marginLeft: 'auto' },
  /** Fills the height below the heading. */
  grid: {
    flexGrow: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'space-evenly',
    paddingBottom: 4,
  },
  cell: { width: '50%', paddingRight: 8 },
  rows: { flexGrow: 1, justifyContent: 'space-evenly', gap: 4, paddingVertical: 6 },
  row: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between', columnGap: 8 },
});
