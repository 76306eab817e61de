import { StyleSheet, View } from 'react-native';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { COLORS } from '@/ui/theme/tokens';
import type { OrderField, OrderKind } from './order-kinds';
import { splitPair } from '../shared/currency-pair';
import { feeOf, type OrderFields } from './order-rules';

const LABELS = {
  price: 'trade:market.confirm.tradePrice',
  amount: 'trade:market.confirm.tradeAmount',
  total: 'trade:market.confirm.tradeTotal',
} as const satisfies Record<OrderField, LabelKey>;

/** The green of sales is too pale for text on the white dialog. */
const SALE_COLOR = '#23935A';

type Props = { kind: OrderKind; fields: OrderFields; currencyPair: string; color: string };

/** Content of the confirmation dialog, with all amounts exactly as entered in the form. */
export function OrderSummary({ kind, fields, currencyPair, color }: Props) {
  const { t } = useTranslation('trade');
  const { base, quote } = splitPair(currencyPair);
  const isBuy = kind.direction === 0;
  const feeUnit = kind.headline === 'amount' ? base : quote;
  return (
    <View style={styles.lines}>
      <Line label={t('market.confirm.pair')} value={currencyPair} />
      <Line
        label={t('market.confirm.type')}
        value={t(isBuy ? 'market.buttons.buy' : 'market.buttons.sell')}
        color={isBuy ? color : SALE_COLOR}
      />
      <Line
        label={t('market.confirm.orderType')}
        value={t(kind.orderType === 1 ? 'market.confirm.limit' : 'market.confirm.market')}
      />
      {kind.inputs.map(({ field }) => (
        <Line
          key={field}
          label={t(LABELS[field])}
          value={`${fields[field]} (${field === 'amount' ? base : quote})`}
        />
      ))}
      <Line label={t('market.confirm.fee')} value={`${feeOf(kind, fields)} (${feeUnit})`} />
    </View>
  );
}

type LineProps = { label: string; value: string; color?: string };

function Line({ label, value, color }: LineProps) {
  return (
    <AppText style={styles.line}>
      {`${label}：`}
      <AppText style={[styles.value, color !== undefined && { color }]}>{value}</AppText>
    </AppText>
  );
}

const styles = StyleSheet.create({
  lines: { alignSelf: 'stretch', gap: 4 },
  line: { fontSize: 14, lineHeight: 20, color: '#666666' },
  value: { fontWeight: '600', color: COLORS.page },
});
