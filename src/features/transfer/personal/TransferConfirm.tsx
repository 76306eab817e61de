import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { Keyboard, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import type { KeyboardAwareScrollViewRef } from 'react-native-keyboard-controller';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useShowCount } from '@/core/hooks/use-show-count';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { pause } from '@/core/pause';
import { captureAct } from '@/core/services/analytics';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { isPayable } from '@/ui/inputs/amount-keys';
import { FieldText } from '@/ui/inputs/FieldText';
import { NumberKeyboard } from '@/ui/inputs/NumberKeyboard';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { getTransferProtocol } from '../api';
import { AMOUNT_LIMITS, wholeAmount } from './amount-text';
import { readRecipient, type TransferRecipient } from './recipient';
import { SWITCH_DELAY_MS } from './timing';
import { TransferAmount } from './TransferAmount';
import { TransferConfirmPopup } from './TransferConfirmPopup';
import { TransferPassword, type TransferOrder } from './TransferPassword';
import { TransferUser } from './TransferUser';

const KEYPAD = 320;
const NO_ENDS = { money: 0, quantity: 0 };

const NOTHING = { money: '', quantity: '' };
const NO_ORDER: TransferOrder = { ...NOTHING, remark: '', protocolUrl: '' };

type Field = keyof typeof NOTHING;

/** How much goes to the chosen recipient, for how much money; the transfer password sends it. */
export function TransferConfirm() {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
  const { goBack, replace, isOnTop } = useStack();
  const { ToastFail } = useToast();
  const [recipient, setRecipient] = useState<TransferRecipient>();
  const [amounts, setAmounts] = useState(NOTHING);
  const [remark, setRemark] = useState('');
  const [keypad, setKeypad] = useState<Field>();
  const [order, setOrder] = useState(NO_ORDER);
  const [sheet, setSheet] = useState<'summary' | 'changing' | 'password'>();
  const orderCount = useShowCount(sheet === 'summary');

  const open = useEffectEvent((stored: TransferRecipient | null) => {
    if (stored?.id) setRecipient(stored);
    else goBack();
  });
  useEffect(() => void readRecipient().then(open), []);

  const scroller = useRef<KeyboardAwareScrollViewRef>(null);
  const pageHeight = useRef(0);
  /** Lower edges of the fields. */
  const ends = useRef(NO_ENDS);
  useEffect(() => {
    const covered = keypad && ends.current[keypad] - (pageHeight.current - KEYPAD);
    if (covered && covered > 0) scroller.current?.scrollTo({ y: covered });
  }, [keypad]);
  const measure =
    (field: Field) =>
    ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
      ends.current = { ...ends.current, [field]: layout.y + layout.height };
    };

  const put = (field: Field) => (amount: string) =>
    setAmounts(old => ({ ...old, [field]: amount }));
  const leaveQuantity = () => setKeypad(old => (old === 'quantity' ? undefined : old));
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
    // the sent amounts must not be sent again by accident, but others may have been typed meanwhile
    setAmounts(old =>
      wholeAmount(old.money) === order.money && wholeAmount(old.quantity) === order.quantity
        ? NOTHING
        : old,
    );
  };

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferConfirm.title') }}>
      <KeyboardScrollView
        ref={scroller}
        contentContainerStyle={[styles.page, keypad && styles.aboveKeypad]}
        onLayout={({ nativeEvent: { layout } }) => {
          pageHeight.current = layout.height;
        }}
        onScrollBeginDrag={() => {
          Keyboard.dismiss();
          leaveQuantity();
        }}
      >
        {recipient && <TransferUser recipient={recipient} />}
        <View onLayout={measure('money')}>
          <TransferAmount
            title={t('transferConfirm.amount')}
            unit="¥"
            value={amounts.money}
            onChange={put('money')}
            active={keypad === 'money'}
            onFocus={() => setKeypad('money')}
            showQuickValues={false}
          />
        </View>
        <View onLayout={measure('quantity')}>
          <TransferAmount
            title={t('transferConfirm.transferAmount')}
            unit={ASSET_CODE_QEL}
            value={amounts.quantity}
            onChange={put('quantity')}
            active={keypad === 'quantity'}
            onFocus={() => setKeypad('quantity')}
            onBlur={leaveQuantity}
          />
        </View>
        <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
          <ThemeAppText bold>{t('transferConfirm.remark')}</ThemeAppText>
          <View style={[styles.line, { borderBottomColor: bg.bgColorTertiary }]}>
            <FieldText
              value={remark}
              onChangeText={setRemark}
              // the system's keyboard comes in place of the keypad
              onFocus={() => setKeypad(undefined)}
              maxLength={30}
              placeholder={t('transferConfirm.remarkPlaceholder')}
            />
          </View>
        </View>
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
        onChangeText={amount => keypad && put(keypad)(amount)}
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
  /** Everything can be brought into sight above the keypad. */
  aboveKeypad: { paddingBottom: KEYPAD },
  box: { padding: 16, gap: 12, borderRadius: 16 },
  line: { flexDirection: 'row', borderBottomWidth: 1 },
  tips: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  words: { flex: 1 },
});
