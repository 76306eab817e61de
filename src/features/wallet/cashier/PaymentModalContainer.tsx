import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { onOverlaysClose } from '@/core/overlays/close-all';
import { QUIET } from '@/core/request/carry-out';
import { MessageBoxContainer } from '@/ui/overlays/MessageBox';
import { Overlay } from '@/ui/overlays/Overlay';
import { usePresence } from '@/ui/overlays/use-presence';
import { Payment, type PaymentOptions } from '../shared/payment';
import { queryOrderInfo } from './api';
import { PaymentMessageBox } from './payment-message-box';
import { PaymentPages, type PaymentHandle } from './PaymentPages';

const SLIDE = { duration: 300 };

/** Status codes of orders whose payment is in progress or complete. */
const PAID: readonly unknown[] = ['P', 'S'];
const UNPAID = 'W';

type Progress = {
  /** `onSuccess` was called. */
  isReported: boolean;
  /** Whether the platform may have accepted a payment; pending while one is in flight. */
  mayBePaid: Promise<boolean>;
};

const NO_PAYMENT: Progress = { isReported: false, mayBePaid: Promise.resolve(false) };

/** Cashier overlay of the whole app. Mounted once. */
export function PaymentModalContainer() {
  const { height } = useWindowDimensions();
  const [shown, setShown] = useState<{ options: PaymentOptions; openCount: number }>();
  const [visible, setVisible] = useState(false);
  const offset = useSharedValue(height);
  const pages = useRef<PaymentHandle>(null);
  const payment = useRef(NO_PAYMENT);

  /** Reports an order as cancelled only if it certainly was not paid. */
  const leave = async () => {
    setVisible(false);
    const progress = payment.current;
    if (!shown || progress.isReported) return;
    const { transactionNo, varnelOrderNo, onSuccess, onFailed, onClose } = shown.options;
    // without both numbers, no order was loaded, so none can have been paid
    if (!transactionNo || !varnelOrderNo) return onClose?.();
    const mayBePaid = await progress.mayBePaid;
    const [failure, answer] = await queryOrderInfo({ transactionNo, varnelOrderNo }, QUIET);
    if (progress.isReported) return;
    const status = answer?.data?.orderStatus ?? UNPAID;
    if (answer && PAID.includes(status)) onSuccess?.(answer);
    else if (mayBePaid && status === UNPAID) onFailed?.(answer ?? failure);
    else onClose?.();
  };
  /** External links open another page and end the payment. */
  const interrupt = useEffectEvent(() => {
    if (visible) void leave();
  });

  useEffect(() => {
    Payment.register({
      // nothing of the previous order may be shown or paid
      show: options => {
        payment.current = { ...NO_PAYMENT };
        setShown(old => ({ options, openCount: (old?.openCount ?? 0) + 1 }));
        setVisible(true);
      },
      hide: () => setVisible(false),
    });
    const unsubscribe = onOverlaysClose(() => interrupt());
    return () => {
      Payment.unregister();
      unsubscribe();
    };
  }, []);

  const present = usePresence({
    visible,
    openCount: shown?.openCount,
    enter: () => offset.set(withTiming(0, SLIDE)),
    leave: finished => offset.set(withTiming(height, SLIDE, finished)),
    onClosed: () => setShown(undefined),
  });
  const sliding = useAnimatedStyle(() => ({ transform: [{ translateY: offset.get() }] }));

  return (
    <>
      {present && shown && (
        <Overlay
          layer="cashier"
          leaving={!visible}
          content={shown.openCount}
          onBack={() => pages.current?.leave()}
        >
          <Animated.View style={[StyleSheet.absoluteFill, styles.background, sliding]}>
            <PaymentPages
              key={shown.openCount}
              ref={pages}
              {...shown.options}
              onSuccess={answer => {
                payment.current.isReported = true;
                shown.options.onSuccess?.(answer);
              }}
              onSend={mayBePaid => {
                const attempts = Promise.all([payment.current.mayBePaid, mayBePaid]);
                payment.current.mayBePaid = attempts.then(all => all.includes(true));
              }}
              leaving={!visible}
              onAbandon={() => void leave()}
            />
          </Animated.View>
        </Overlay>
      )}
      <MessageBoxContainer box={PaymentMessageBox} confirmText="确认" />
    </>
  );
}

const styles = StyleSheet.create({ background: { backgroundColor: '#000' } });
