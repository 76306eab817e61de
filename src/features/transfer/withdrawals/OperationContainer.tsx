import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { onlyNumber, toExactDecimal } from '@/core/formats/numbers';
import { useAction } from '@/core/hooks/use-action';
import type { RequestState } from '@/core/hooks/use-request';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { useToast } from '@/core/overlays/use-toast';
import { captureAct } from '@/core/services/analytics';
import type { UserAssetRecord } from '@/features/wallet/api';
import { heldQel } from '@/features/wallet/shared/held-qel';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { FieldText } from '@/ui/inputs/FieldText';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { RollingNumber } from '@/ui/widgets/RollingNumber';
import { withdrawalDetailConfirm, type WithdrawalAccount, type WithdrawalOrder } from '../api';
import { ConfirmPopup } from './ConfirmPopup';
import { WithdrawMode } from './WithdrawMode';

const UNIT = 'QEL';
const CURRENCY = 'CNY';
const SYMBOL = '¥';
const FEE_RATE = 0.01;

type Props = {
  holdings: RequestState<UserAssetRecord[]>;
  /** Loads the price of one QEL. */
  pricing: RequestState<number>;
  /** Loads the accounts that a withdrawal can be paid to. */
  accounts: RequestState<WithdrawalAccount[] | null>;
  /** Called when the balance has changed, or may have. */
  onChange: () => void;
};

/** Form for a withdrawal. The server calculates the payout, which the user then confirms. */
export function OperationContainer({ holdings, pricing, accounts, onChange }: Props) {
  const { t } = useTranslation('payment');
  const { bg, text } = useTheme();
  const { ToastFail, showLoading, hideLoading } = useToast();
  const price = pricing.data === undefined ? undefined : Number(pricing.data) || 0;
  const list = accounts.data === undefined ? undefined : (accounts.data ?? []).filter(Boolean);
  const [amount, setAmount] = useState('');
  const [draft, setDraft] = useState<WithdrawalOrder>();

  const [chosen, setChosen] = useState('');
  const focused = useScreenFocus();
  const [wasFocused, setWasFocused] = useState(focused);
  if (focused !== wasFocused) {
    setWasFocused(focused);
    // returning to the page selects the first account again
    setChosen('');
  }
  const account = list?.find(({ id }) => id === chosen) ?? list?.[0];

  const { total, available } = heldQel(holdings.data ?? []);
  const hasBalance = available > 0;
  const money = price === undefined ? undefined : Number(amount.replace(/\.$/, '')) * price || 0;
  const estimates = [
    [t('withdraw.estimatedAmount', { symbol: SYMBOL }), money],
    [t('withdraw.estimatedFee', { symbol: SYMBOL }), money && money * FEE_RATE],
  ] as const;

  const takeAll = () => {
    Keyboard.dismiss();
    if (hasBalance) setAmount(toExactDecimal(available));
    else ToastFail(t('withdraw.insufficientBalance'));
  };
  const submit = useAction(async () => {
    Keyboard.dismiss();
    if (!amount) return ToastFail(t('withdraw.inputAmountPlaceholder'));
    if (!account) return ToastFail(t('withdraw.selectWithdrawMode'));
    const asked = { amount: Number(amount), userAccountId: account.id };
    captureAct('withdraw_now', '立即兑现', asked);
    showLoading(t('withdraw.getWithdrawInfo'));
    const [, computed] = await withdrawalDetailConfirm({ ...asked, currency: CURRENCY });
    hideLoading();
    if (computed) setDraft({ ...computed, userAccountId: account.id });
  });

  return (
    <RadialGradientCanvas containerStyle={styles.card}>
      <ThemeAppText bold>{t('withdraw.amountTitle', { unit: UNIT })}</ThemeAppText>
      <View style={[styles.field, { borderBottomColor: bg.bgColorTertiary }]}>
        <FieldText
          value={amount}
          onChangeText={typed => setAmount(onlyNumber(typed))}
          editable={hasBalance}
          inputMode="decimal"
          accessibilityLabel={t('withdraw.amountTitle', { unit: UNIT })}
          placeholder={t(
            hasBalance ? 'withdraw.inputAmountPlaceholder' : 'withdraw.insufficientBalance',
          )}
          style={[styles.amount, amount !== '' && styles.figures]}
        />
        {amount.trim() !== '' && (
          <SvgIcon
            name="close"
            size={8}
            color={text.textColorPrimary}
            label={t('components:calendar.clear')}
            containerStyle={[styles.clear, { backgroundColor: bg.bgColorTertiary }]}
            onPress={() => {
              Keyboard.dismiss();
              setAmount('');
            }}
          />
        )}
      </View>
      <ThemeAppText fontSize={12} tone="secondary">
        {t('withdraw.currentPrice', { symbol: SYMBOL, price: price ?? '-', unit: UNIT })}
      </ThemeAppText>
      <View style={[styles.balance, { backgroundColor: bg.bgColorPrimary }]}>
        <View style={styles.words}>
          <ThemeAppText fontSize={12}>
            {t('withdraw.currentBalance', { amount: toExactDecimal(total) })}
          </ThemeAppText>
          <ThemeAppText fontSize={12}>
            {t('withdraw.availableBalance', { amount: toExactDecimal(available) })}
          </ThemeAppText>
        </View>
        <Button size="small" rounded textStyle={{ fontSize: 12 }} onPress={takeAll}>
          {t('withdraw.withdrawAvailable')}
        </Button>
      </View>
      {estimates.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <ThemeAppText>{label}</ThemeAppText>
          <RollingNumber
            value={value ?? '-'}
            useGrouping
            toFixed={2}
            fontSize={16}
            textStyle={{ color: text.textColorPrimary, fontWeight: 'bold' }}
          />
        </View>
      ))}
      <WithdrawMode accounts={list} modeId={account?.id} setMode={setChosen} />
      <ReloadLine requests={[holdings, pricing, accounts]} />
      <Button
        fill
        size="large"
        rounded
        loading={submit.busy}
        onPress={submit.run}
        style={!(amount && account) && styles.pale}
      >
        {t('withdraw.withdrawNow')}
      </Button>
      <ConfirmPopup
        detail={draft}
        onClose={() => {
          setDraft(undefined);
          // the withdrawal may have been saved even if the response was lost
          onChange();
        }}
      />
    </RadialGradientCanvas>
  );
}

const styles = StyleSheet.create({
  card: { gap: 14 },
  field: { flexDirection: 'row', alignItems: 'center', gap: 12, borderBottomWidth: 1 },
  amount: { height: 48, fontSize: 18 },
  figures: { fontSize: 30, fontWeight: 'bold' },
  clear: {
    width: 18,
    height: 18,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
  },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  balance: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 12 },
  words: { flex: 1, gap: 4 },
  pale: { opacity: 0.6 },
});
