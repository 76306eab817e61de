import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import type { RequestState } from '@/core/hooks/use-request';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { makeOnce } from '@/core/request/make-once';
import { request } from '@/core/request/request';
import type { ProjectRecord, Ticker24h } from '@/features/trading/api';
import { shareOf } from '@/core/formats/decimals';
import { toExactDecimal } from '@/core/formats/numbers';
import type { UserAssetRecord } from '@/features/wallet/api';
import { heldQel } from '@/features/wallet/shared/held-qel';
import { useTranslation } from '@/localisation/i18n';
import { Button } from '@/ui/buttons/Button';
import { NumberKeyboard } from '@/ui/inputs/NumberKeyboard';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { PayPasswordPopup } from '@/ui/overlays/PayPasswordPopup';
import { ReloadLine } from '@/ui/RequestView';
import { COLORS } from '@/ui/theme/tokens';
import { qelPoolRecharge } from '../api';
import { RechargeFields } from './RechargeFields';

const DECIMALS = 5;
const MIN_AMOUNT = 1;
const WRONG_PASSWORD = 5012;

/** Padding of the sheet below its content, which the keypad covers. */
const SHEET_PADDING = 10;
/** Leaves room for the amount above the keypad. */
const MIN_HEIGHT = 480;

type Props = {
  visible: boolean;
  /** Shown if the project record has no name. */
  assetCode: string;
  detail: ProjectRecord;
  /** The user's holdings. */
  assets: RequestState<UserAssetRecord[]>;
  ticker24h: Ticker24h | null | undefined;
  onClose: () => void;
  /** Called when the pool and the balance have changed, or may have. */
  onChange: () => void;
};

/** Sheet for paying the user's QEL into the pool of a project. Recharges cannot be undone. */
export function RechargePopup(props: Props) {
  const { visible, assetCode, detail, assets, ticker24h, onClose, onChange } = props;
  const { t } = useTranslation('project');
  const { isOnTop } = useStack();
  const { ToastFail, ToastSuccess } = useToast();
  const { height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [amount, setAmount] = useState('');
  const [percent, setPercent] = useState(0);
  const [isTyping, setTyping] = useState(false);
  const [asksPassword, setAsksPassword] = useState(false);
  const [error, setError] = useState('');
  const isStillThere = useStillThere(asksPassword);
  /** Whether the amount was edited, or the sheet closed, since the last submission. */
  const isEdited = useRef(false);

  const name = detail.code || assetCode;
  const { available } = heldQel(assets.data ?? []);
  const balance = toExactDecimal(available);

  const type = (typed: string, share = 0) => {
    isEdited.current = true;
    setAmount(typed);
    setPercent(share);
  };
  const slide = (share: number) =>
    type(share > 0 && available > 0 ? shareOf(balance, share, DECIMALS) : '', share);
  const askPassword = (asks: boolean) => {
    setAsksPassword(asks);
    setError('');
  };
  const close = () => {
    setTyping(false);
    askPassword(false);
    type('');
    onClose();
  };

  const confirm = () => {
    if (available <= 0) return ToastFail(t('projectInfo.rechargePopup.errorInsufficient'));
    if (amount === '') return ToastFail(t('projectInfo.rechargePopup.errorEmpty'));
    if (Number(amount) < MIN_AMOUNT) return ToastFail(t('projectInfo.rechargePopup.errorMinLimit'));
    askPassword(true);
  };
  const submit = useAction(async (payPassword: string) => {
    isEdited.current = false;
    const recharge = { amount: Number(amount), projectId: detail.id, rechargeType: 1 } as const;
    const [failure] = await makeOnce({
      kind: `recharge/${detail.id}`,
      summary: [name, `${amount} ${ASSET_CODE_QEL}`],
      isWanted: () => isStillThere() && isOnTop(),
      showsFailure: false,
      send: quiet => qelPoolRecharge({ ...recharge, payPassword }, quiet),
    });
    if (!failure) {
      ToastSuccess(t('projectInfo.rechargePopup.successMessage'));
      onChange();
      if (!isEdited.current) close();
    } else if (failure.code === WRONG_PASSWORD) {
      setError(failure.msg || t('common:terminology.wrongTransferPassword'));
    } else {
      request.showFailure(failure);
      askPassword(false);
      if (!failure.isUnsent) onChange();
    }
  });

  return (
    <>
      <BasePopup visible={visible} title={t('projectInfo.rechargePopup.title')} onClose={close}>
        <View style={[styles.content, { height: Math.max(height * 0.56, MIN_HEIGHT) }]}>
          <RechargeFields
            name={name}
            icon={detail.icon ?? ''}
            price={ticker24h === undefined ? undefined : (ticker24h?.currentPrice ?? 0)}
            balance={assets.data ? balance : '-'}
            amount={amount}
            percent={percent}
            isTyping={isTyping}
            onType={() => setTyping(true)}
            onSlide={slide}
          />
          <ReloadLine requests={[assets]} />
          <Button
            fill
            rounded
            size="large"
            strength={available > 0 ? 1 : 0.5}
            disabled={!assets.data}
            loading={submit.busy}
            onPress={confirm}
            style={styles.confirm}
            textStyle={styles.confirmText}
          >
            {t('projectInfo.rechargeButton')}
          </Button>
        </View>
        <View pointerEvents="box-none" style={[styles.keypad, { bottom: -bottom - SHEET_PADDING }]}>
          <NumberKeyboard
            visible={visible && isTyping}
            value={amount}
            onChangeText={typed => type(typed)}
            precision={DECIMALS}
            onClose={() => setTyping(false)}
            onConfirm={() => setTyping(false)}
            confirmText={t('common:actions.confirm')}
          />
        </View>
      </BasePopup>
      <PayPasswordPopup
        visible={asksPassword}
        loading={submit.busy}
        errorText={error}
        onErrorClear={() => setError('')}
        onComplete={password => void submit.run(password)}
        onClose={() => askPassword(false)}
      />
    </>
  );
}

const styles = StyleSheet.create({
  keypad: { position: 'absolute', top: 0, left: 0, right: 0 },
  content: { flexShrink: 1, gap: 12, paddingHorizontal: 24 },
  /** Below the translucent gradient, as on the button that opens the sheet. */
  confirm: { backgroundColor: COLORS.primary },
  confirmText: { fontSize: 16 },
});
