import { useEffect, useEffectEvent, useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { captureAct } from '@/core/services/analytics';
import { useTranslation } from '@/localisation/i18n';
import { BorderedUserAvatar } from '@/media/avatars/BorderedUserAvatar';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { isPayable } from '@/ui/inputs/amount-keys';
import { NumberKeyboard } from '@/ui/inputs/NumberKeyboard';
import { TextField } from '@/ui/inputs/TextField';
import { PayPasswordPopup } from '@/ui/overlays/PayPasswordPopup';
import { KeyboardScrollView } from '@/ui/page/KeyboardScrollView';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { applyTransferV2, getTransferProtocol } from '../api';
import { nameOf, readRecipient, type TransferRecipient } from './recipient';
import { TransferConfirmPopup } from './TransferConfirmPopup';

const QUICK_AMOUNTS = ['10', '20', '50', '100'];
const MOST_DIGITS = 12;

type Field = 'money' | 'quantity';

/** "12." stands for 12. */
const whole = (amount: string) => amount.replace(/\.$/, '');

/** How much goes to the chosen recipient, for how much money; the transfer password sends it. */
export function TransferConfirm() {
  const { t } = useTranslation('payment');
  const { bg, primary } = useTheme();
  const { goBack, replace, isOnTop } = useStack();
  const { ToastSuccess, ToastFail } = useToast();
  const [recipient, setRecipient] = useState<TransferRecipient>();
  const [amounts, setAmounts] = useState({ money: '', quantity: '' });
  const [remark, setRemark] = useState('');
  const [typesIn, setTypesIn] = useState<Field>();
  const [protocolUrl, setProtocolUrl] = useState('');
  const [sheet, setSheet] = useState<'summary' | 'password'>();
  const [loading, setLoading] = useState(false);
  const [error, setError] = useState('');

  const open = useEffectEvent((stored: TransferRecipient | null) => {
    if (stored?.id) setRecipient(stored);
    else goBack();
  });
  useEffect(() => void readRecipient().then(open), []);

  const put = (field: Field, amount: string) => setAmounts(old => ({ ...old, [field]: amount }));
  const money = whole(amounts.money);
  const quantity = whole(amounts.quantity);
  const figures = { amount: Number(quantity), contract_total_amount: Number(money) };

  const confirm = useAction(async () => {
    Keyboard.dismiss();
    setTypesIn(undefined);
    if (!money) return ToastFail(t('transferConfirm.errorAmount'));
    if (!quantity) return ToastFail(t('transferConfirm.errorQuantity'));
    if (!isPayable(money) || !isPayable(quantity)) {
      return ToastFail(t('transferConfirm.invalidAmount'));
    }
    const [, address] = await getTransferProtocol();
    if (!address) return;
    setProtocolUrl(address);
    setSheet('summary');
  });

  const submit = async (payPassword: string) => {
    if (!recipient || loading) return;
    setLoading(true);
    const [failure] = await applyTransferV2({
      toUserId: recipient.id,
      amount: Number(quantity),
      contractTotalAmount: Number(money),
      payPassword,
      agreeProtocol: true,
      protocolUrl,
      remark,
    });
    setLoading(false);
    if (failure) {
      const reason = failure.msg || t('transferConfirm.submitFailed');
      setError(reason);
      captureAct('confirm_transfer_fail', '确认转账失败', { ...figures, error_message: reason });
      return;
    }
    setSheet(undefined);
    ToastSuccess(t('transferConfirm.submitSuccess'));
    captureAct('confirm_transfer_success', '确认转账成功', figures);
    // somebody who has left stays where they are
    if (isOnTop()) replace('TransferResult');
  };

  const amountField = (field: Field, title: string) => (
    <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
      <ThemeAppText bold>{title}</ThemeAppText>
      <Touchable
        accessibilityLabel={title}
        accessibilityValue={{ text: amounts[field] }}
        onPress={() => {
          Keyboard.dismiss();
          setTypesIn(field);
        }}
        style={[styles.amount, typesIn === field && { borderBottomColor: primary }]}
      >
        <ThemeAppText
          fontSize={amounts[field] ? 30 : 18}
          bold={amounts[field] !== ''}
          lineHeight={40}
          tone={amounts[field] ? 'primary' : 'tertiary'}
          numberOfLines={1}
        >
          {amounts[field] || `${t('transferConfirm.inputPrefix')}${title}`}
        </ThemeAppText>
      </Touchable>
      {field === 'quantity' && (
        <View style={styles.quick}>
          {QUICK_AMOUNTS.map(amount => (
            <Touchable
              key={amount}
              aria-selected={amounts.quantity === amount}
              onPress={() => put('quantity', amount)}
              style={[
                styles.pill,
                { backgroundColor: amounts.quantity === amount ? primary : bg.bgColorTertiary },
              ]}
            >
              <ThemeAppText>{amount}</ThemeAppText>
            </Touchable>
          ))}
        </View>
      )}
    </View>
  );

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('transferConfirm.title') }}>
      <KeyboardScrollView
        contentContainerStyle={styles.page}
        onScrollBeginDrag={() => setTypesIn(undefined)}
      >
        {recipient && <TransferUser recipient={recipient} />}
        {amountField('money', t('transferConfirm.amount'))}
        {amountField('quantity', t('transferConfirm.transferAmount'))}
        <View style={[styles.box, { backgroundColor: bg.bgColorSecondary }]}>
          <ThemeAppText bold>{t('transferConfirm.remark')}</ThemeAppText>
          <TextField
            value={remark}
            onChangeText={setRemark}
            onFocus={() => setTypesIn(undefined)}
            maxLength={30}
            placeholder={t('transferConfirm.remarkPlaceholder')}
            style={{ backgroundColor: bg.bgColorPrimary }}
          />
        </View>
        <View style={styles.tips}>
          <SvgIcon name="warn" size={14} color="#FDEC7C" />
          <ThemeAppText fontSize={12} tone="secondary" style={styles.words}>
            {t('transferConfirm.tips')}
          </ThemeAppText>
        </View>
        {!typesIn && (
          <Button fill size="large" loading={confirm.busy} onPress={confirm.run}>
            {t('transferConfirm.confirmBtn')}
          </Button>
        )}
      </KeyboardScrollView>
      <NumberKeyboard
        visible={typesIn !== undefined}
        value={typesIn ? amounts[typesIn] : ''}
        maxLength={MOST_DIGITS}
        onChangeText={amount => typesIn && put(typesIn, amount)}
        onClose={() => setTypesIn(undefined)}
        onConfirm={() => setTypesIn(undefined)}
        confirmText={t('transferConfirm.keyboardTransfer')}
        refusals={{
          empty: t('transferConfirm.emptyAmount'),
          invalid: t('transferConfirm.invalidAmount'),
        }}
      />
      {recipient && (
        <>
          <TransferConfirmPopup
            visible={sheet === 'summary'}
            recipient={recipient}
            amount={quantity}
            contractTotalAmount={money}
            remark={remark}
            protocolUrl={protocolUrl}
            onClose={() => setSheet(undefined)}
            onConfirm={() => {
              captureAct('confirm_transfer', '确认转账', {
                amount: figures.amount,
                contractTotalAmount: figures.contract_total_amount,
              });
              setSheet('password');
            }}
          />
          <PayPasswordPopup
            visible={sheet === 'password'}
            title={t('transferConfirm.popup.title', { name: nameOf(recipient) })}
            desc={
              <ThemeAppText fontSize={32} bold lineHeight={40}>
                {quantity} <ThemeAppText fontSize={16}>QEL</ThemeAppText>
              </ThemeAppText>
            }
            loading={loading}
            loadingText={t('transferConfirm.submitting')}
            errorText={error}
            onErrorClear={() => setError('')}
            onComplete={password => void submit(password)}
            onClose={() => {
              setSheet(undefined);
              setError('');
            }}
          />
        </>
      )}
    </SafeAreaViewPage>
  );
}

function TransferUser({ recipient }: { recipient: TransferRecipient }) {
  const { t } = useTranslation('payment');
  const { realName, phone } = recipient;
  const lines = [
    (realName || phone) && `${realName} ${phone}`,
    `${t('transferConfirm.accountLabel')}${recipient.username}`,
    `${t('transferConfirm.uidLabel')}${recipient.id}`,
    recipient.organizationName,
  ];
  return (
    <RadialGradientCard containerStyle={styles.box}>
      <ThemeAppText bold>{t('transferConfirm.transferToTa')}</ThemeAppText>
      <View style={styles.user}>
        <BorderedUserAvatar avatar={recipient.avatar} size={56} />
        <View style={styles.words}>
          <ThemeAppText fontSize={18} bold numberOfLines={1}>
            {recipient.nickname || t('transferConfirm.noNickname')}
          </ThemeAppText>
          {lines.filter(Boolean).map(line => (
            <ThemeAppText key={line} fontSize={12} tone="secondary">
              {line}
            </ThemeAppText>
          ))}
        </View>
      </View>
    </RadialGradientCard>
  );
}

const styles = StyleSheet.create({
  page: { padding: 16, gap: 16 },
  box: { padding: 16, gap: 12, borderRadius: 16 },
  amount: {
    minHeight: 48,
    justifyContent: 'center',
    borderBottomWidth: 1,
    borderBottomColor: COLORS.raised,
  },
  quick: { flexDirection: 'row', gap: 8 },
  pill: { flex: 1, height: 32, borderRadius: 16, alignItems: 'center', justifyContent: 'center' },
  tips: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  user: { flexDirection: 'row', gap: 16 },
  words: { flex: 1, gap: 4 },
});
