import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { maskAccount } from '@/core/formats/masks';
import { onlyNumber, toPlainDecimal } from '@/core/formats/numbers';
import { useAction } from '@/core/hooks/use-action';
import { useRequest } from '@/core/hooks/use-request';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { captureAct } from '@/core/services/analytics';
import { useUserInfo } from '@/core/stores/session';
import { getuserAssetsList, pricingModelCalculateByCurrency } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { TextLink } from '@/ui/buttons/TextLink';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCanvas } from '@/ui/decorations/RadialGradientCanvas';
import { TextField } from '@/ui/inputs/TextField';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { RequestView } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { Empty } from '@/ui/widgets/Empty';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { RollingNumber } from '@/ui/widgets/RollingNumber';
import {
  getWithdrawalOrderPage,
  getWithdrawalTypeList,
  withdrawalDetailConfirm,
  type WithdrawalOrder,
} from '../api';
import { ConfirmPopup } from './ConfirmPopup';
import { methodName } from './order-rows';
import { WithdrawListItem } from './WithdrawListItem';

const UNIT = 'QEL';
const CURRENCY = 'CNY';
/** Of the money, in percent. */
const FEE = 1;

/** Turns QEL into money on one of the user's accounts. */
export function Withdraw() {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const userId = useUserInfo(state => state.user?.id);
  const { dict } = useSystemDict('WITHDRAW_AUDIT_STATUS');
  const holdings = useRequest(getuserAssetsList);
  const orders = useRequest(
    () => getWithdrawalOrderPage({ current: 1, size: 10, id: '', userId }),
    [userId],
    { onFocus: true },
  );
  const records = (orders.data?.records ?? []).filter(order => order?.userId === userId);
  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('withdraw.navTitle') }}>
      <RequestView
        request={holdings}
        isEmpty={() => false}
        loadingText={t('withdraw.loadingAccount')}
        failedText={t('withdraw.loadFailed')}
      >
        {list => {
          const held = list.find(holding => holding?.assetCode === UNIT);
          return (
            <KeyboardScrollView contentContainerStyle={styles.page}>
              <OperationContainer
                total={held?.totalAmount || 0}
                available={held?.availableAmount || 0}
                onSaved={() => void orders.reload()}
              />
              <View style={styles.row}>
                <ThemeAppText fontSize={16} bold>
                  {t('withdraw.recordTitle')}
                </ThemeAppText>
                <TextLink onPress={() => push('WithdrawList')}>
                  {t('withdraw.moreRecords')}
                </TextLink>
              </View>
              {records.map(order => (
                <WithdrawListItem key={order.id} item={order} dictList={dict} />
              ))}
              {!records.length && orders.data && <LottieEmpty text={t('withdraw.noRecords')} />}
            </KeyboardScrollView>
          );
        }}
      </RequestView>
    </SafeAreaViewPage>
  );
}

type FormProps = { total: number; available: number; onSaved: () => void };

function OperationContainer({ total, available, onSaved }: FormProps) {
  const { t } = useTranslation('payment');
  const { push } = useStack();
  const { bg, primary } = useTheme();
  const { ToastFail } = useToast();
  const price = useRequest(() => pricingModelCalculateByCurrency(CURRENCY));
  const accounts = useRequest(getWithdrawalTypeList, [], { onFocus: true });
  const list = Array.isArray(accounts.data) ? accounts.data.filter(Boolean) : [];
  const [chosen, setChosen] = useState('');
  const [amount, setAmount] = useState('');
  const [draft, setDraft] = useState<WithdrawalOrder>();
  // what was chosen may have been deleted meanwhile
  const account = list.find(({ id }) => id === chosen) ?? list[0];
  const hasBalance = available > 0;
  const money = Number(amount.replace(/\.$/, '')) * (Number(price.data) || 0) || 0;

  const submit = useAction(async () => {
    Keyboard.dismiss();
    if (!amount) return ToastFail(t('withdraw.inputAmountPlaceholder'));
    if (!account) return ToastFail(t('withdraw.selectWithdrawMode'));
    captureAct('withdraw_now', '立即兑现', { amount: Number(amount), userAccountId: account.id });
    const [, computed] = await withdrawalDetailConfirm({
      amount: Number(amount),
      currency: CURRENCY,
      userAccountId: account.id,
    });
    if (computed) setDraft({ ...computed, userAccountId: account.id });
  });
  const estimates = [
    [t('withdraw.estimatedAmount', { symbol: '¥' }), money],
    [t('withdraw.estimatedFee', { symbol: '¥' }), (money * FEE) / 100],
  ] as const;

  return (
    <RadialGradientCanvas containerStyle={styles.card}>
      <ThemeAppText bold>{t('withdraw.amountTitle', { unit: UNIT })}</ThemeAppText>
      <TextField
        value={amount}
        onChangeText={typed => setAmount(onlyNumber(typed))}
        editable={hasBalance}
        inputMode="decimal"
        placeholder={t(
          hasBalance ? 'withdraw.inputAmountPlaceholder' : 'withdraw.insufficientBalance',
        )}
        style={{ backgroundColor: bg.bgColorPrimary }}
      />
      <ThemeAppText fontSize={12} tone="secondary">
        {t('withdraw.currentPrice', { symbol: '¥', price: price.data ?? 0, unit: UNIT })}
      </ThemeAppText>
      <View style={[styles.balance, { backgroundColor: bg.bgColorPrimary }]}>
        <View style={styles.words}>
          <ThemeAppText fontSize={12}>
            {t('withdraw.currentBalance', { amount: total })}
          </ThemeAppText>
          <ThemeAppText fontSize={12}>
            {t('withdraw.availableBalance', { amount: available })}
          </ThemeAppText>
        </View>
        <Button
          size="small"
          rounded
          textStyle={{ fontSize: 12 }}
          onPress={() => {
            Keyboard.dismiss();
            if (hasBalance) setAmount(toPlainDecimal(available));
            else ToastFail(t('withdraw.insufficientBalance'));
          }}
        >
          {t('withdraw.withdrawAvailable')}
        </Button>
      </View>
      {estimates.map(([label, value]) => (
        <View key={label} style={styles.row}>
          <ThemeAppText>{label}</ThemeAppText>
          <RollingNumber
            value={value}
            useGrouping
            toFixed={2}
            fontSize={16}
            textStyle={styles.figure}
          />
        </View>
      ))}
      <View style={styles.row}>
        <ThemeAppText bold>{t('withdraw.withdrawMode')}</ThemeAppText>
        <TextLink onPress={() => push('WithdrawMethod')}>
          {t('withdraw.manageWithdrawMode')}
        </TextLink>
      </View>
      {list.map(({ id, accountType, account: name }) => (
        <Touchable
          key={id}
          role="radio"
          aria-checked={id === account?.id}
          onPress={() => setChosen(id)}
          style={[
            styles.account,
            { backgroundColor: bg.bgColorSecondary },
            id === account?.id && { borderColor: primary },
          ]}
        >
          <ThemeAppText fontSize={13}>{methodName(t, accountType)}</ThemeAppText>
          <ThemeAppText fontSize={13} tone="secondary">
            {maskAccount(name)}
          </ThemeAppText>
        </Touchable>
      ))}
      {accounts.data !== undefined && !list.length && (
        <Empty desc={t('withdraw.noWithdrawMode')} imageStyle={{ width: 76, height: 76 }} />
      )}
      <Button
        fill
        size="large"
        loading={submit.busy}
        onPress={submit.run}
        style={!(amount && account) && styles.pale}
      >
        {t('withdraw.withdrawNow')}
      </Button>
      <ConfirmPopup
        detail={draft}
        onClose={() => setDraft(undefined)}
        onSuccess={() => {
          setDraft(undefined);
          onSaved();
        }}
      />
    </RadialGradientCanvas>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  card: { padding: 16, gap: 14, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  balance: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 12 },
  words: { flex: 1, gap: 4 },
  figure: { color: COLORS.text, fontWeight: 'bold' },
  account: {
    minHeight: 38,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: 'transparent',
    borderRadius: 10,
  },
  pale: { opacity: 0.6 },
});
