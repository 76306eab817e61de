import { useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { onlyNumber, orDash } from '@/core/formats/numbers';
import { useAction } from '@/core/hooks/use-action';
import { useRequest, type RequestState } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { captureAct } from '@/core/services/analytics';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { TextField } from '@/ui/inputs/TextField';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import {
  pricingModelCalculateByCurrency,
  saveRechargeOrder,
  type RechargeOrderRecord,
  type UserAssetRecord,
} from '../api';
import { LinearGradientBlock } from '../LinearGradientBlock';
import { usePayOrder } from '../orders/use-pay-order';
import { heldQel } from '../shared/held-qel';
import { CurrencyTypeEnum, RechargeTypeEnum } from '../shared/recharge-codes';
import { estimate } from './estimate';
import { RechargeConfirmModal } from './RechargeConfirmModal';
import { RechargeMode } from './RechargeMode';

const LARGE_FONT_MAX_LENGTH = 13;

/** Two decimals, or "-" while the amount is unknown. */
const withCents = (amount?: number) => amount?.toFixed(2) ?? '-';

/** In narrower windows, each amount has its own line from the start, so that the form does not move when they load. */
const NARROW = 360;

const QUICK_AMOUNTS = ['200', '500', '1000', '2000'];

type Props = {
  holdings: RequestState<UserAssetRecord[]>;
  /** Loads the QEL that can still be bought today. */
  quota: RequestState<number>;
  /** Called after an order was paid, or left unpaid. */
  onChange: () => void;
};

/** Purchase form. */
export function RechargeAction({ holdings, quota, onChange }: Props) {
  const { t } = useTranslation('payment');
  const { bg, primary } = useTheme();
  const { ToastFail } = useToast();
  const pay = usePayOrder();
  const isNarrow = useWindowDimensions().width < NARROW;
  const price = useRequest(() => pricingModelCalculateByCurrency(CurrencyTypeEnum.CNY));
  const [amount, setAmount] = useState('');
  const [pending, setPending] = useState<RechargeOrderRecord>();
  const held = holdings.data && heldQel(holdings.data);
  const perToken = Number(price.data) || undefined;
  const cost = perToken ? estimate(amount, perToken) : '-';

  const submit = useAction(async () => {
    if (!amount) return ToastFail(t('recharge.pleaseInputAmount'));
    captureAct('alipay_recharge_now', '立即充值', { amount: Number(amount) });
    const [, order] = await saveRechargeOrder({
      amount: Number(amount),
      currency: CurrencyTypeEnum.CNY,
      rechargeType: RechargeTypeEnum.ALIPAY,
    });
    if (order) setPending(order);
  });

  const confirm = async (order: RechargeOrderRecord) => {
    setPending(undefined);
    captureAct('alipay_comfirm_payment', '确认充值');
    const isPaid = await pay(order.id);
    onChange();
    if (!isPaid) return;
    setAmount('');
    captureAct('alipay_payment_success', '支付成功');
  };

  return (
    <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
      <View style={[styles.head, isNarrow && styles.stacked]}>
        <ThemeAppText bold>{`${t('recharge.rechargeAmount')}(${ASSET_CODE_QEL})`}</ThemeAppText>
        <ThemeAppText fontSize={12} tone="secondary" style={styles.quota}>
          {`${t('recharge.remainingQuota')}：${withCents(quota.data === undefined ? undefined : Number(quota.data) || 0)} ${ASSET_CODE_QEL}`}
        </ThemeAppText>
      </View>
      <TextField
        value={amount}
        onChangeText={typed => setAmount(onlyNumber(typed))}
        inputMode="decimal"
        style={{ backgroundColor: bg.bgColorPrimary }}
        placeholder={t('recharge.placeholder')}
        accessibilityLabel={t('recharge.placeholder')}
      />
      <View style={[styles.balances, isNarrow && styles.stacked]}>
        <ThemeAppText fontSize={12} tone="secondary">
          {t('withdraw.currentBalance', { amount: withCents(held?.total) })}
        </ThemeAppText>
        <ThemeAppText fontSize={12} tone="secondary">
          {t('withdraw.availableBalance', { amount: withCents(held?.available) })}
        </ThemeAppText>
      </View>
      <View style={styles.chips}>
        {QUICK_AMOUNTS.map(quick => (
          <Touchable
            key={quick}
            aria-selected={amount === quick}
            onPress={() => held && setAmount(quick)}
            style={[
              styles.chip,
              { backgroundColor: bg.bgColorTertiary },
              amount === quick && { borderColor: primary },
            ]}
          >
            <ThemeAppText>{quick}</ThemeAppText>
          </Touchable>
        ))}
      </View>
      <View style={styles.estimate}>
        <ThemeAppText tone="secondary">{`${t('recharge.rechargeMoney')}（¥）`}</ThemeAppText>
        <ThemeAppText
          fontSize={cost.length > LARGE_FONT_MAX_LENGTH ? 22 : 36}
          bold
          lineHeight={44}
          numberOfLines={1}
          adjustsFontSizeToFit
        >
          {cost}
        </ThemeAppText>
      </View>
      <ThemeAppText fontSize={12} tone="secondary" style={styles.centred}>
        {`${t('recharge.currentPrice', { unit: ASSET_CODE_QEL })}：${t('recharge.priceFormat', { price: orDash(perToken), unit: ASSET_CODE_QEL })}`}
      </ThemeAppText>
      <ReloadLine requests={[holdings, price, quota]} style={styles.reload} />
      <RechargeMode />
      <LinearGradientBlock busy={submit.busy} onPress={submit.run}>
        <ThemeAppText fontSize={16} bold color="#FFFFFF">
          {t('recharge.rechargeNow')}
        </ThemeAppText>
      </LinearGradientBlock>
      <RechargeConfirmModal
        order={pending}
        onConfirm={confirm}
        onCancel={() => {
          setPending(undefined);
          onChange();
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, gap: 16, borderRadius: 16 },
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 4,
  },
  quota: { flexShrink: 1 },
  balances: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    justifyContent: 'space-between',
    columnGap: 12,
  },
  stacked: { flexDirection: 'column', alignItems: 'flex-start' },
  chips: { flexDirection: 'row', gap: 8 },
  chip: {
    flex: 1,
    height: 36,
    borderRadius: 8,
    borderWidth: 1,
    borderColor: 'transparent',
    alignItems: 'center',
    justifyContent: 'center',
  },
  estimate: { alignItems: 'center', gap: 4 },
  centred: { textAlign: 'center' },
  reload: { justifyContent: 'center' },
});
