import { StyleSheet, View } from 'react-native';
import { useTranslation, type LabelKey } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { ReloadLine } from '@/ui/RequestView';
import { COLORS } from '@/ui/theme/tokens';
import { TradingSessionNotice } from '../session/TradingSessionNotice';
import { TradeAmountSlider } from '@/ui/inputs/TradeAmountSlider';
import { multiplied } from '@/core/formats/decimals';
import type { OrderField, OrderKind } from './order-kinds';
import { TotalInfo, TradeDetailItem } from './OrderFigures';
import { OrderSummary } from './OrderSummary';
import { useSheetSize } from './sheet-size';
import { TradeInput } from './TradeInput';
import { useTradeData, type OrderFormProps } from './use-trade-data';

const LABELS = {
  price: 'trade:market.trade.price',
  amount: 'trade:market.trade.amount',
  total: 'trade:market.trade.total',
} as const satisfies Record<OrderField, LabelKey>;

/** Form for buying and selling with limit and market orders. `kind` holds the differences. */
export function OrderForm({ kind, ...props }: OrderFormProps & { kind: OrderKind }) {
  const { t } = useTranslation('trade');
  const { paddingBottom, isDense, isTiny } = useSheetSize();
  const { currencyPair, tradingSession, assets } = props;
  const data = useTradeData(kind, props, () => (
    <OrderSummary kind={kind} fields={data.fields} currencyPair={currencyPair} color={data.color} />
  ));
  const { base, quote, fields, color, availableAmount } = data;
  const isBuy = kind.direction === 0;
  const byAmount = kind.headline === 'amount';
  const unitOf = (field: OrderField) => (field === 'amount' ? base : quote);

  return (
    <View style={[styles.kind, { paddingBottom }]}>
      <KeyboardScrollView
        bottomOffset={10}
        style={styles.scroll}
        contentContainerStyle={[styles.fields, isDense && styles.dense]}
      >
        {/* also in the last field of a limit order */}
        {!(isTiny && kind.orderType === 1) && (
          <TotalInfo
            title={t(byAmount ? 'market.trade.totalVolume' : 'market.trade.total')}
            total={fields[kind.headline]}
            unit={unitOf(kind.headline)}
            isDense={isDense}
          />
        )}
        {kind.inputs.map(({ field, precision, placeholder }) => (
          <TradeInput
            key={field}
            label={t(LABELS[field])}
            placeholder={t(placeholder)}
            precision={precision}
            suffix={unitOf(field)}
            value={fields[field]}
            setValue={value => data.type(field, value)}
          />
        ))}
        <View style={!isDense && styles.slider}>
          <TradeAmountSlider
            label={t('market.trade.amount')}
            type={kind.direction}
            value={fields.sliderValue}
            onChange={data.slide}
          />
        </View>
        <View style={styles.details}>
          <TradeDetailItem
            label={t('market.trade.available')}
            value={availableAmount}
            suffix={isBuy ? quote : base}
          />
          {!isBuy && !byAmount && (
            <TradeDetailItem
              align="right"
              label={t('market.trade.maxSell')}
              value={availableAmount && multiplied(availableAmount, fields.price, 8)}
              suffix={quote}
            />
          )}
          <TradeDetailItem
            align={isBuy || byAmount ? 'right' : 'left'}
            label={t('market.confirm.fee')}
            value={data.serviceCharge}
            suffix={byAmount ? base : quote}
          />
        </View>
      </KeyboardScrollView>
      <View style={styles.foot}>
        <ReloadLine requests={[assets]} style={styles.centred} />
        <TradingSessionNotice session={tradingSession} />
        <Button
          fill
          rounded
          size="large"
          type="primary"
          loading={data.isLoading}
          disabled={data.isDisabled}
          onPress={data.handleCreateOrder}
          style={{ backgroundColor: color }}
          // white text is unreadable on the green button
          textStyle={!isBuy && { color: COLORS.page }}
        >
          {data.submitButtonText}
        </Button>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  kind: { flex: 1, gap: 4, justifyContent: 'space-between' },
  scroll: { flexShrink: 1, flexGrow: 0 },
  fields: { gap: 14, paddingHorizontal: 24, paddingBottom: 8 },
  dense: { gap: 5 },
  slider: { marginTop: 8, marginBottom: 2 },
  details: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 8 },
  foot: { gap: 10, paddingHorizontal: 24 },
  centred: { justifyContent: 'center' },
});
