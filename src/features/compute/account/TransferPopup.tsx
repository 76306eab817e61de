import { useState } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { onlyNumber, orDash } from '@/core/formats/numbers';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { makeOnce } from '@/core/request/make-once';
import { userAssetsTransferSelf } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { halves } from '@/ui/buttons/halves';
import { TextField } from '@/ui/inputs/TextField';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { SheetScrollView } from '@/ui/overlays/SheetScrollView';
import { ReloadLine, type RequestOutcome } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { TextRow } from '../TextRow';

const HALVES = halves({ gap: 12 });

/** Transfer from one of the user's libraries to the other. */
export type Move = {
  /** Asset code. */
  code: string;
  /** 1 from the fixed library into circulation, 2 back. */
  direction: 1 | 2;
  /** Balance of the library that the transfer leaves. */
  totalAmount: number;
  availableAmount: number;
};

type Props = {
  visible: boolean;
  move: Move;
  /** Request that loads the balances. */
  balances: RequestOutcome;
  onClose: () => void;
  onSuccess: () => void;
  /** Called if the balances may have changed although the transfer failed. The sheet stays open. */
  onFailure: () => void;
};

export function TransferPopup(props: Props) {
  const { t } = useTranslation('compute');
  return (
    <BasePopup
      visible={props.visible}
      title={t('accountDetails.transfer')}
      closeOnClickModal={false}
      onClose={props.onClose}
    >
      <MoveForm {...props} />
    </BasePopup>
  );
}

/** Name of the library that receives the transfer, by direction. */
const TARGETS = {
  1: 'accountDetails.tradingAccount',
  2: 'accountDetails.fixedTokenLibrary',
} as const;

const DECIMALS = 8;

function MoveForm({ visible, move, balances, onClose, onSuccess, onFailure }: Props) {
  const { t } = useTranslation('compute');
  const { bg } = useTheme();
  const { isOnTop } = useStack();
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const { code, direction, totalAmount, availableAmount } = move;
  const isQel = code === ASSET_CODE_QEL;
  const [amount, setAmount] = useState('');
  const isWrong = amount !== '' && !(Number(amount) > 0 && Number(amount) <= availableAmount);

  const tip =
    direction === 1
      ? 'accountDetails.transferToTradingTip'
      : isQel
        ? 'accountDetails.transferToAssetTip'
        : 'accountDetails.transferToFixedTip';
  const isStillThere = useStillThere(visible);
  const submit = useAction(async () => {
    Keyboard.dismiss();
    showLoading(t('common:status.loading'));
    const [failure] = await makeOnce({
      kind: `move/${code}`,
      summary: [`${amount} ${code}`, `→ ${t(TARGETS[direction])}`],
      isWanted: () => isStillThere() && isOnTop(),
      send: quiet => userAssetsTransferSelf({ assetCode: code, direction, amount }, quiet),
    });
    hideLoading();
    if (failure) return failure.isUnsent ? undefined : onFailure();
    ToastSuccess(t('accountDetails.transferSuccess'));
    onSuccess();
    return isStillThere() && onClose();
  });

  return (
    <>
      <SheetScrollView contentContainerStyle={styles.body}>
        <ThemeAppText
          fontSize={36}
          bold
          lineHeight={44}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={styles.centred}
        >
          {amount || '-'}{' '}
          <ThemeAppText fontSize={16} bold>
            {code}
          </ThemeAppText>
        </ThemeAppText>
        <View style={[styles.card, { backgroundColor: bg.bgColorSecondary }]}>
          <TextRow label={t('accountDetails.assetName')} value={code} />
          <TextRow
            label={t('accountDetails.totalBalance')}
            value={`${orDash(totalAmount)} ${code}`}
          />
          <TextRow
            label={t('accountDetails.availableBalance')}
            value={`${orDash(availableAmount)} ${code}`}
          />
          <ReloadLine requests={[balances]} />
          <TextField
            value={amount}
            onChangeText={typed => setAmount(onlyNumber(typed, DECIMALS))}
            keyboardType="decimal-pad"
            placeholder={t('accountDetails.inputAmountPlaceholder')}
            suffix={code}
            borderColor={isWrong ? COLORS.refused : undefined}
            style={{ backgroundColor: bg.bgColorTertiary }}
          />
          {isWrong && (
            <ThemeAppText
              accessibilityRole="alert"
              fontSize={12}
              lineHeight={18}
              color={COLORS.refused}
            >
              {t('accountDetails.transferError', { amount: orDash(availableAmount) })}
            </ThemeAppText>
          )}
        </View>
        <ThemeAppText fontSize={12} lineHeight={18} tone="secondary">
          {t(tip)}
        </ThemeAppText>
      </SheetScrollView>
      <View style={[HALVES.row, styles.buttons]}>
        <Button type="default" size="large" rounded onPress={onClose} containerStyle={HALVES.half}>
          {t('common:actions.cancel')}
        </Button>
        <Button
          size="large"
          rounded
          disabled={amount === '' || isWrong}
          loading={submit.busy}
          onPress={submit.run}
          containerStyle={HALVES.half}
        >
          {t('accountDetails.confirmTransfer')}
        </Button>
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  body: { paddingHorizontal: 16, gap: 16 },
  centred: { textAlign: 'center' },
  card: { padding: 16, gap: 12, borderRadius: 16 },
  buttons: { padding: 16 },
});
