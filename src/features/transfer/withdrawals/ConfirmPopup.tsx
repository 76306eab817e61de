import { ScrollView, StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { maskAccount } from '@/core/formats/masks';
import { useAction } from '@/core/hooks/use-action';
import { useLastDefined } from '@/core/hooks/use-last-defined';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { makeOnce } from '@/core/request/make-once';
import { captureAct } from '@/core/services/analytics';
import { useUserInfo } from '@/core/stores/session';
import { currencySymbol } from '@/features/wallet/shared/recharge-codes';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { useSecretScreen } from '@/ui/SecretView';
import { ThemeAppText } from '@/ui/theme/components';
import { saveWithdrawalOrder, type WithdrawalOrder } from '../api';
import { SummaryCard } from '../shared/SummaryCard';
import { methodName } from './order-rows';

type Props = {
  /** Withdrawal as calculated by the server; undefined closes the sheet. */
  detail?: WithdrawalOrder;
  /** Called when the user closes the sheet, and after the withdrawal was saved. */
  onClose: () => void;
};

/** Summary of a withdrawal before it is submitted. */
export function ConfirmPopup({ detail, onClose }: Props) {
  useSecretScreen(detail !== undefined);
  const { t } = useTranslation('payment');
  const { ToastSuccess } = useToast();
  const shown = useLastDefined(detail);
  const symbol = currencySymbol(shown?.currency);

  const { isOnTop } = useStack();
  const save = useAction(async () => {
    if (!detail) return;
    captureAct('comfirm_withdraw', '确认提现', {
      amount: detail.amount,
      userAccountId: detail.userAccountId,
    });
    const order = {
      userId: useUserInfo.getState().user?.id ?? '',
      currency: detail.currency ?? 'CNY',
      amount: detail.amount,
      computingPowerPrice: detail.computingPowerPrice,
      withdrawalMoney: detail.withdrawalMoney,
      serviceFee: detail.serviceFee ?? 0,
      status: detail.status ?? 0,
      remainToken: detail.remainToken,
      realName: detail.realName,
      withdrawalType: detail.withdrawalType,
      withdrawAccount: detail.withdrawAccount,
      userAccountId: detail.userAccountId,
    };
    const [failure] = await makeOnce({
      kind: 'withdrawal',
      // masked, since it is stored on the phone
      summary: [`${detail.amount} ${ASSET_CODE_QEL}`, maskAccount(detail.withdrawAccount)],
      isWanted: isOnTop,
      send: quiet => saveWithdrawalOrder(order, quiet),
    });
    if (failure) return;
    ToastSuccess(t('withdraw.confirmPopup.submitSuccess'));
    onClose();
  });

  const rows = [
    [t('withdrawDetail.userName'), shown?.realName],
    [t('withdrawDetail.account'), shown?.withdrawAccount],
    [t('withdrawDetail.mode'), shown && methodName(t, shown.withdrawalType)],
    [`QEL${t('withdrawDetail.amount')}`, shown?.amount],
    [
      t('withdraw.currentPriceTitle'),
      shown?.computingPowerPrice && `${symbol}${shown.computingPowerPrice}/QEL`,
    ],
    [t('withdrawDetail.amount'), shown?.withdrawalMoney && `${symbol}${shown.withdrawalMoney}`],
    [t('withdrawDetail.fee'), `${symbol}${shown?.serviceFee ?? 0}`],
  ] as const;
  return (
    <BasePopup
      visible={detail !== undefined}
      title={t('withdraw.confirmPopup.title')}
      loading={save.busy}
      loadingText={t('withdraw.confirmPopup.submitting')}
      onClose={() => !save.busy && onClose()}
    >
      <ScrollView style={styles.scroll} contentContainerStyle={styles.body}>
        <ThemeAppText style={styles.centred}>
          {t('withdraw.confirmPopup.withdrawTitle', { name: shown?.realName ?? '' })}
        </ThemeAppText>
        <ThemeAppText fontSize={30} bold lineHeight={38} style={styles.centred}>
          {/* the first part sets the line height of the whole text */}
          <ThemeAppText fontSize={16} bold lineHeight={38}>
            {symbol}
          </ThemeAppText>
          {shown?.withdrawalMoney ?? '0.00'}
        </ThemeAppText>
        <SummaryCard rows={rows} placeholder="--" />
      </ScrollView>
      <View style={styles.buttons}>
        <Button
          type="default"
          size="large"
          rounded
          containerStyle={styles.button}
          onPress={onClose}
        >
          {t('withdraw.confirmPopup.cancelBtn')}
        </Button>
        <Button size="large" rounded containerStyle={styles.button} onPress={save.run}>
          {t('withdraw.confirmPopup.confirmBtn')}
        </Button>
      </View>
    </BasePopup>
  );
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  body: { paddingHorizontal: 16, gap: 12 },
  centred: { textAlign: 'center' },
  buttons: { flexDirection: 'row', gap: 12, padding: 16 },
  button: { flex: 1 },
});
