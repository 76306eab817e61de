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

const PAID: readonly unknown[] = ['P', 'S'];

/** The cashier over the whole app. Mounted once. */
export function PaymentModalContainer() {
  const { height } = useWindowDimensions();
  const [shown, setShown] = useState<{ options: PaymentOptions; turn: number }>();
  const [visible, setVisible] = useState(false);
  const offset = useSharedValue(height);
  const pages = useRef<PaymentHandle>(null);
  /** Whoever waits for the payment has heard of it. */
  const isPaid = useRef(false);

  /** A payment may have been taken unheard: whoever waits for it hears so before the user's leaving. */
  const leave = async () => {
    setVisible(false);
    if (!shown) return;
    const { transactionNo, varnelOrderNo, onSuccess, onClose } = shown.options;
    if (!isPaid.current) {
      const [, answer] = await queryOrderInfo({ transactionNo, varnelOrderNo }, QUIET);
      if (answer && PAID.includes(answer.data?.orderStatus)) onSuccess?.(answer);
    }
    onClose?.();
  };
  /** A link from outside leads to another page: whoever waits for the payment hears that it has ended. */
  const interrupt = useEffectEvent(() => {
    if (visible) void leave();
  });

  useEffect(() => {
    Payment.register({
      // another order begins anew: nothing of the one before may be on show, or be paid
      show: options => {
        isPaid.current = false;
        setShown(old => ({ options, turn: (old?.turn ?? 0) + 1 }));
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
    turn: shown?.turn,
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
          content={shown.turn}
          onBack={() => pages.current?.leave()}
        >
          <Animated.View style={[StyleSheet.absoluteFill, styles.ground, sliding]}>
            <PaymentPages
              key={shown.turn}
              ref={pages}
              {...shown.options}
              onSuccess={answer => {
                isPaid.current = true;
                shown.options.onSuccess?.(answer);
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

const styles = StyleSheet.create({ ground: { backgroundColor: '#000' } });
