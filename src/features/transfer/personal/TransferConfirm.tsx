import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useOpenCount } from '@/core/hooks/use-open-count';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { captureAct } from '@/core/services/analytics';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { isPayable } from '@/ui/inputs/amount-keys';
import { NumberKeyboard } from '@/ui/inputs/NumberKeyboard';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { getTransferProtocol } from '../api';
import { AMOUNT_LIMITS, wholeAmount } from './amount-text';
import { readRecipient, type TransferRecipient } from './recipient';
import { SWITCH_DELAY_MS } from './timing';
import { TransferAmount } from './TransferAmount';
import { TransferConfirmPopup } from './TransferConfirmPopup';
import { TransferPassword, type TransferOrder } from './TransferPassword';
import { TransferRemark } from './TransferRemark';
import { TransferUser } from './TransferUser';
import { KEYPAD_HEIGHT, useScrollToField } from './use-scroll-to-field';

const NO_AMOUNTS = { money: '', quantity: '' };
const NO_ORDER: TransferOrder = { ...NO_AMOUNTS, remark: '', protocolUrl: '' };

type Field = keyof typeof NO_AMOUNTS;

/** Form for the price and amount of a transfer, followed by its summary and the transfer password. */
export function TransferConfirm() {
  const { t } = useTranslation('payment');
  const { goBack, replace, isOnTop } = useStack();
  const { ToastFail } = useToast();
  const { bottom } = useSafeAreaInsets();
  const [recipient, setRecipient] = useState<TransferRecipient>();
  const [amounts, setAmounts] = useState(NO_AMOUNTS);
  const [remark, setRemark] = useState('');
  const [keypad, setKeypad] = useState<Field>();
  const [order, setOrder] = useState(NO_ORDER);
  const [sheet, setSheet] = useState<'summary' | 'changing' | 'password'>();
  const orderCount = useOpenCount(sheet === 'summary');

  const open = useEffectEvent((stored: TransferRecipient | null) => {
    if (stored?.id) setRecipient(stored);
    else goBack();
  });
  useEffect(() => void readRecipient().then(open), []);

  const { scroller, onPageLayout, onFieldLayout } = useScrollToField(keypad);

  const setAmount = (field: Field) => (amount: string) =>
    setAmounts(old => ({ ...old, [field]: amount }));
  const closeQuantityKeypad = () => setKeypad(old => (old === 'quantity' ? undefined : old));
  const closeKeypad = () => {
    Keyboard.dismiss();
    setKeypad(undefined);
  };

  const confirm = useAction(async () => {
    closeKeypad();
    if (sheet) return;
    const [money, quantity] = [wholeAmount(amounts.money), wholeAmount(amounts.quantity)];
    if (!money) return ToastFail(t('transferConfirm.errorAmount'));
    if (!quantity) return ToastFail(t('transferConfirm.errorQuantity'));
    if (!isPayable(money) || !isPayable(quantity)) {
      return ToastFail(t('transferConfirm.invalidAmount'));
    }
    const [, protocolUrl] = await getTransferProtocol();
    if (!protocolUrl) return;
    setOrder({ money, quantity, remark, protocolUrl });
    setSheet('summary');
  });

  const askForPassword = async () => {
    captureAct('confirm_transfer', '确认转账', {
      amount: Number(order.quantity),
      contractTotalAmount: Number(order.money),
    });
    setSheet('changing');
    await pause(SWITCH_DELAY_MS);
    setSheet('password');
  };

  const finish = async (isWaiting: boolean) => {
    if (isWaiting) {
      setSheet(undefined);
      await pause(SWITCH_DELAY_MS);
      if (isOnTop()) return replace('TransferResult');
    }
    // clear the sent amounts, so that they are not sent twice, but keep amounts typed meanwhile
    setAmounts(old =>
      wholeAmount(old.money) === order.money && wholeAmount(old.quantity) === order.quantity
        ? NO_AMOUNTS
        : old,
    );
  };

  return (
    <SafeAreaViewPage
      showTopBgImg
      bottomInset={false}
      topNavBarProps={{ title: t('transferConfirm.title') }}
    >
      <KeyboardScrollView
        ref={scroller}
        contentContainerStyle={[
          styles.page,
          { paddingBottom: keypad ? KEYPAD_HEIGHT : bottom + 16 },
        ]}
        onLayout={onPageLayout}
        onScrollBeginDrag={() => {
          Keyboard.dismiss();
          closeQuantityKeypad();
        }}
      >
        {recipient && <TransferUser recipient={recipient} />}
        <View onLayout={onFieldLayout('money')}>
          <TransferAmount
            title={t('transferConfirm.amount')}
            unit="¥"
            value={amounts.money}
            onChange={setAmount('money')}
            active={keypad === 'money'}
            onFocus={() => setKeypad('money')}
            showQuickValues={false}
          />
        </View>
        <View onLayout={onFieldLayout('quantity')}>
          <TransferAmount
            title={t('transferConfirm.transferAmount')}
            unit={ASSET_CODE_QEL}
            value={amounts.quantity}
            onChange={setAmount('quantity')}
            active={keypad === 'quantity'}
            onFocus={() => setKeypad('quantity')}
            onBlur={closeQuantityKeypad}
          />
        </View>
        <TransferRemark
          value={remark}
          onChangeText={setRemark}
          // the system keyboard replaces the keypad
          onFocus={() => setKeypad(undefined)}
        />
        <View style={styles.tips}>
          <SvgIcon name="warn" size={14} color="#FDEC7C" />
          <ThemeAppText fontSize={12} tone="secondary" style={styles.words}>
            {t('transferConfirm.tips')}
          </ThemeAppText>
        </View>
        {keypad !== 'quantity' && (
          <Button
            fill
            type="primary"
            size="large"
            rounded
            loading={confirm.busy}
            onPress={confirm.run}
          >
            {t('transferConfirm.confirmBtn')}
          </Button>
        )}
      </KeyboardScrollView>
      <NumberKeyboard
        {...AMOUNT_LIMITS}
        visible={keypad !== undefined}
        value={keypad ? amounts[keypad] : ''}
        onChangeText={amount => keypad && setAmount(keypad)(amount)}
        onClose={closeKeypad}
        onConfirm={closeKeypad}
        confirmText={t('transferConfirm.keyboardTransfer')}
        errorTexts={{
          empty: t('transferConfirm.emptyAmount'),
          invalid: t('transferConfirm.invalidAmount'),
        }}
      />
      {recipient && (
        <>
          <TransferConfirmPopup
            visible={sheet === 'summary'}
            recipient={recipient}
            amount={order.quantity}
            contractTotalAmount={order.money}
            remark={order.remark}
            protocolUrl={order.protocolUrl}
            onClose={() => setSheet(undefined)}
            onConfirm={() => void askForPassword()}
          />
          <TransferPassword
            key={orderCount}
            order={order}
            recipient={recipient}
            visible={sheet === 'password'}
            onClose={() => setSheet(undefined)}
            onSuccess={isWaiting => void finish(isWaiting)}
          />
        </>
      )}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  tips: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1 },
});
