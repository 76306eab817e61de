import { useRef, useState } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ASSET_CODE_QEL } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { useToast } from '@/core/overlays/use-toast';
import type { ProjectRecord, Ticker24h } from '@/features/trading/api';
import { shareOf } from '@/features/trading/shared/decimals';
import { asSent } from '@/features/trading/shared/figures';
import { fittingSize } from '@/features/trading/shared/fitting-size';
import { TradeAmountSlider } from '@/features/trading/shared/TradeAmountSlider';
import type { UserAssetRecord } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { MinioImage } from '@/media/images/MinioImage';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { NumberKeyboard } from '@/ui/inputs/NumberKeyboard';
import { BasePopup } from '@/ui/overlays/BasePopup';
import { PayPasswordPopup } from '@/ui/overlays/PayPasswordPopup';
import { ThemeAppText } from '@/ui/theme/components';
import { useRecharge } from './use-recharge';

const DECIMALS = 5;
const LEAST = 1;
const WRONG_PASSWORD = 5012;

/** What the keypad covers of the fields. */
const COVERED = 220;
/** What a sheet leaves free below its content. */
const SHEET_END = 10;
/** Lets the amount stand above the keypad. */
const LOWEST = 480;

type Props = {
  visible: boolean;
  /** Names the project when its record does not. */
  assetCode: string;
  detail: ProjectRecord;
  assets: readonly Pick<UserAssetRecord, 'assetCode' | 'availableAmount'>[];
  ticker24h: Ticker24h | undefined;
  onClose: () => void;
  onSuccess: () => void;
};

/** Takes QEL of the user's own into the pool of a project, for good. */
export function RechargePopup(props: Props) {
  const { visible, assetCode, detail, assets, ticker24h, onClose, onSuccess } = props;
  const { t } = useTranslation('project');
  const { ToastFail, ToastSuccess } = useToast();
  const { width, height } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const scroller = useRef<ScrollView>(null);
  const [amount, setAmount] = useState('');
  const [percent, setPercent] = useState(0);
  const [isTyping, setTyping] = useState(false);
  const [asksPassword, setAsksPassword] = useState(false);
  const [error, setError] = useState('');
  const isStillThere = useStillThere(asksPassword);
  const { prepare, recharge } = useRecharge(detail.id);

  const available = assets.find(asset => asset.assetCode === ASSET_CODE_QEL)?.availableAmount ?? 0;
  const balance = asSent(available);

  const slide = (share: number) => {
    setPercent(share);
    setAmount(share > 0 && available > 0 ? shareOf(balance, share, DECIMALS) : '');
  };
  const type = (typed: string) => {
    setAmount(typed);
    setPercent(0);
  };
  const askPassword = (asks: boolean) => {
    setAsksPassword(asks);
    setError('');
  };
  const reset = () => {
    setTyping(false);
    askPassword(false);
    type('');
  };

  const confirm = () => {
    if (available <= 0) return ToastFail(t('projectInfo.rechargePopup.errorInsufficient'));
    if (amount === '') return ToastFail(t('projectInfo.rechargePopup.errorEmpty'));
    if (Number(amount) < LEAST) return ToastFail(t('projectInfo.rechargePopup.errorMinLimit'));
    prepare();
    askPassword(true);
  };
  const submit = useAction(async (payPassword: string) => {
    const failure = await recharge({ amount: Number(amount), payPassword }, isStillThere);
    if (!failure) {
      ToastSuccess(t('projectInfo.rechargePopup.successMessage'));
      reset();
      onSuccess();
    } else if (failure.code === WRONG_PASSWORD) {
      setError(failure.msg ?? '');
    } else {
      askPassword(false);
    }
  });

  const shownAmount = amount || '0';
  return (
    <>
      <BasePopup
        visible={visible}
        title={t('projectInfo.rechargePopup.title')}
        onClose={() => {
          reset();
          onClose();
        }}
      >
        <View style={[styles.content, { height: Math.max(height * 0.56, LOWEST) }]}>
          <ScrollView
            ref={scroller}
            showsVerticalScrollIndicator={false}
            contentContainerStyle={[styles.fields, isTyping && styles.aboveKeypad]}
            // where the sheet is low, the amount comes up with the keypad
            onContentSizeChange={() => isTyping && scroller.current?.scrollToEnd()}
          >
            <View style={styles.project}>
              <MinioImage
                uri={detail.icon ?? ''}
                width={52}
                height={52}
                waveLoadingSize={15}
                imageStyle={styles.icon}
              />
              <View style={styles.names}>
                <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
                  {detail.code || assetCode}
                </ThemeAppText>
                <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
                  {`${asSent(ticker24h?.currentPrice)} ${ASSET_CODE_QEL}`}
                </ThemeAppText>
              </View>
            </View>
            <View>
              <ThemeAppText fontSize={12} lineHeight={17} tone="secondary">
                {t('projectInfo.rechargePopup.total')}
              </ThemeAppText>
              <ThemeAppText
                bold
                lineHeight={34}
                fontSize={fittingSize(`${shownAmount} QEL`, width - 48, 28)}
              >
                {`${shownAmount} ${ASSET_CODE_QEL}`}
              </ThemeAppText>
            </View>
            <Touchable
              accessibilityLabel={t('projectInfo.rechargePopup.inputPlaceholder')}
              activeOpacity={1}
              onPress={() => setTyping(true)}
              style={[styles.field, isTyping && styles.active]}
            >
              <ThemeAppText tone="secondary">{t('projectInfo.rechargePopup.total')}</ThemeAppText>
              <ThemeAppText
                bold={amount !== ''}
                fontSize={amount ? fittingSize(amount, width - 170, 18) : 14}
                tone={amount ? 'primary' : 'tertiary'}
                numberOfLines={1}
                style={styles.typed}
              >
                {amount || t('projectInfo.rechargePopup.inputPlaceholder')}
              </ThemeAppText>
              <ThemeAppText bold>{ASSET_CODE_QEL}</ThemeAppText>
            </Touchable>
            {!isTyping && (
              <>
                <ThemeAppText fontSize={12} lineHeight={17} tone="secondary">
                  {t('projectInfo.rechargePopup.minRechargeTip')}
                </ThemeAppText>
                <TradeAmountSlider
                  type={0}
                  value={percent}
                  onChange={slide}
                  label={t('projectInfo.rechargePopup.total')}
                />
                <View style={styles.balance}>
                  <ThemeAppText tone="secondary" style={styles.names}>
                    {t('projectInfo.rechargePopup.availableBalance')}
                  </ThemeAppText>
                  <ThemeAppText
                    bold
                    style={styles.whole}
                  >{`${balance} ${ASSET_CODE_QEL}`}</ThemeAppText>
                </View>
              </>
            )}
          </ScrollView>
          <Button
            fill
            rounded
            size="large"
            strength={available > 0 ? 1 : 0.5}
            onPress={confirm}
            textStyle={styles.confirm}
          >
            {t('projectInfo.rechargeButton')}
          </Button>
        </View>
        <View pointerEvents="box-none" style={[styles.keypad, { bottom: -bottom - SHEET_END }]}>
          <NumberKeyboard
            visible={visible && isTyping}
            value={amount}
            onChangeText={type}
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
  fields: { gap: 16 },
  aboveKeypad: { paddingBottom: COVERED },
  project: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  icon: { borderRadius: 8 },
  names: { flexShrink: 1 },
  field: {
    height: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    paddingHorizontal: 16,
    borderRadius: 22,
    borderWidth: 1,
    borderColor: 'transparent',
    backgroundColor: 'rgba(62, 68, 83, 0.45)',
  },
  active: { borderColor: '#885BFF' },
  typed: { flex: 1, textAlign: 'right' },
  whole: { flexShrink: 0 },
  balance: { flexDirection: 'row', justifyContent: 'space-between', gap: 12 },
  confirm: { fontSize: 16 },
});
