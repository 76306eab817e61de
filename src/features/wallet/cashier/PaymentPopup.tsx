import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAction } from '@/core/hooks/use-action';
import { useStillThere } from '@/core/hooks/use-still-there';
import { log } from '@/core/log';
import { useScreenFocus } from '@/core/navigation/use-screen-focus';
import { carryOut } from '@/core/request/carry-out';
import { request } from '@/core/request/request';
import { isCancelled, isUnanswered, mayHaveSucceeded, type ApiResult } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { system } from '@/device/system';
import { LOCATING, useLocation } from '@/features/identity/shared/use-location';
import { useTranslation } from '@/localisation/i18n';
import { TextLink } from '@/ui/buttons/TextLink';
import { CodeBoxes } from '@/ui/inputs/CodeBoxes';
import { ShakingText } from '@/ui/inputs/ShakingText';
import { DigitPad } from '@/ui/keypad/DigitPad';
import { useCodeEntry } from '@/ui/keypad/use-code-entry';
import { PopupFrame } from '@/ui/overlays/PopupFrame';
import { PopupHeader } from '@/ui/overlays/PopupHeader';
import { WaitingBody } from '@/ui/overlays/WaitingBody';
import { ThemeAppText } from '@/ui/theme/components';
import { Amount } from './Amount';
import {
  confirmPay,
  getRsaPublicKey,
  queryOrderInfo,
  type OrderNumbers,
  type QelPayOrder,
} from './api';
import { OrderStatus, OrderStatusCodeMap } from './order-status';

export type PaymentPopupProps = {
  visible: boolean;
  order: QelPayOrder;
  params: OrderNumbers;
  onClose: () => void;
  /** Called when a payment is sent. The promise resolves to false if the platform certainly did not accept it. */
  onSend?: (mayBePaid: Promise<boolean>) => void;
  /** The platform has accepted the payment. */
  onPaid: () => void;
  /** The platform has refused the payment. The order may already be paid or closed. */
  onRefused: () => void;
};

const NO_LOCATION = { longitude: '', latitude: '' };

/** Status codes of an order after an accepted payment. */
const ACCEPTED = [OrderStatus.PENDING_ON_CHAIN, OrderStatus.PAY_SUCCESS].map(
  status => OrderStatusCodeMap[status],
);

/** Prompts for the transfer password and pays a merchant order with it. */
export function PaymentPopup({ visible, order, params, ...props }: PaymentPopupProps) {
  const { t } = useTranslation();
  const { fetchLocation } = useLocation();
  const [error, setError] = useState('');
  const location = useRef(NO_LOCATION);
  /** The prompt closes while another page is open, and opens again afterwards. */
  const isPrompting = useScreenFocus() && visible;
  const isStillThere = useStillThere(isPrompting);

  const { busy: loading, run: pay } = useAction(async (payPassword: string) => {
    setError('');
    try {
      const [keyError, publicKey] = await getRsaPublicKey();
      if (!isStillThere()) return;
      if (!publicKey) return setError(keyError?.msg || t('error.networkError'));
      const payment = {
        ...params,
        ...location.current,
        payPassword,
        isVirtual: system.isEmulator,
        device: `${system.brand}-${system.model}`,
        userId: useUserInfo.getState().user?.id ?? '',
      };
      const confirmation = carryOut(
        quiet => confirmPay(payment, publicKey, quiet),
        async quiet => {
          const [, answer] = await queryOrderInfo(params, quiet);
          return ACCEPTED.includes(answer?.data?.orderStatus ?? '');
        },
        false,
      );
      const mayBePaid = ([failure]: ApiResult) => !failure || mayHaveSucceeded(failure);
      props.onSend?.(confirmation.then(mayBePaid, () => false));
      const [failure] = await confirmation;
      if (!failure) return props.onPaid();
      if (!isStillThere()) request.showFailure(failure);
      const reason = isCancelled(failure) ? t('common:error.notSubmitted') : failure.msg;
      setError(reason || t('error.networkError'));
      if (!isUnanswered(failure)) props.onRefused();
    } catch (problem) {
      log('The payment could not be encrypted', problem);
      setError(t('error.networkError'));
    }
  });

  const entry = useCodeEntry({
    active: isPrompting,
    onComplete: password => void pay(password),
    error,
    onErrorClear: () => setError(''),
  });

  // the user can pay meanwhile, without a position
  const locating = useAction(async () => {
    const found = await fetchLocation({ inBackground: true });
    if (!found) return;
    location.current = { longitude: String(found.longitude), latitude: String(found.latitude) };
  });
  const updateLocation = useEffectEvent(() => void locating.run());
  useEffect(() => {
    if (isPrompting) updateLocation();
  }, [isPrompting]);

  const leave = () => {
    if (loading) return;
    // a password completed just now must not be submitted behind the message box
    entry.cancel();
    props.onClose();
  };

  const title = t('terminology.enterTransferPassword');
  return (
    <PopupFrame
      visible={isPrompting}
      layer="cashier"
      label={title}
      dimming="transparent"
      onPressOutside={() => {}}
      onBack={leave}
      onClosed={entry.clear}
    >
      <PopupHeader title={title} fontSize={18} closeTop={16} onClose={leave} />
      <View style={styles.order}>
        <ThemeAppText fontSize={16} bold numberOfLines={2} style={styles.name}>
          {order.merchantName}
        </ThemeAppText>
        {order.productName && (
          <ThemeAppText tone="secondary" numberOfLines={2} style={styles.name}>
            {order.productName}
          </ThemeAppText>
        )}
        <Amount value={order.amount} fontSize={32} />
      </View>
      <WaitingBody loading={loading} text={t('terminology.requestingTransfer')} size={120}>
        <CodeBoxes code={entry.code} size={40} secret />
        <View style={[styles.line, order.freePassword && styles.twoLines]}>
          <ShakingText centred text={error} />
          {locating.busy && !error && (
            <ThemeAppText fontSize={12} tone="secondary">
              {LOCATING}
            </ThemeAppText>
          )}
          {order.freePassword && (
            <TextLink onPress={() => void pay('')}>
              {t('terminology.passwordlessTransfer')}
            </TextLink>
          )}
        </View>
        <DigitPad pad="password" onKey={entry.press} />
      </WaitingBody>
    </PopupFrame>
  );
}

const styles = StyleSheet.create({
  order: { alignItems: 'center', gap: 4, paddingTop: 8, paddingBottom: 16, paddingHorizontal: 24 },
  name: { textAlign: 'center' },
  // leaves space for an error, so that the keypad does not move
  line: { minHeight: 40, alignItems: 'center', gap: 8, paddingVertical: 12, paddingHorizontal: 16 },
  twoLines: { minHeight: 64, justifyContent: 'flex-end' },
});
