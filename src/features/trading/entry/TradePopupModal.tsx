import { LinearGradient } from 'expo-linear-gradient';
import { BlurView } from 'expo-blur';
import { useState } from 'react';
import { Keyboard, StyleSheet } from 'react-native';
import { Easing, withDelay, withTiming } from 'react-native-reanimated';
import type { RequestState } from '@/core/hooks/use-request';
import { useUserSettings } from '@/core/stores/settings';
import { system } from '@/device/system';
import type { UserAssetRecord } from '@/features/wallet/api';
import { SheetFrame } from '@/ui/overlays/SheetFrame';
import { useSelfClosing } from '@/ui/overlays/use-self-closing';
import { useSheetMotion, type SheetMotion } from '@/ui/overlays/use-sheet-motion';
import type { OrderDirection, OrderType, ProjectRecord, Ticker24h } from '../api';
import { useTradingSession } from '../session/use-trading-session';
import { useSheetSize } from './sheet-size';
import { SheetContent } from './SheetContent';

const easing = Easing.inOut(Easing.ease);

const MOTION: SheetMotion = {
  enter: ({ position, backdrop }) => {
    backdrop.set(withTiming(1, { duration: 300, easing }));
    position.set(
      withDelay(100, withTiming(1, { duration: 300, easing: Easing.out(Easing.cubic) })),
    );
  },
  leave: ({ position, backdrop }, finished) => {
    backdrop.set(withTiming(0, { duration: 200, easing }));
    position.set(withTiming(0, { duration: 300, easing }, finished));
  },
};

export type OrderSheetProps = {
  visible: boolean;
  /** Side that is selected when the sheet opens. */
  type: OrderDirection;
  /** Called after the closing animation. */
  onClose: () => void;
  currencyPair: string;
  ticker24h: Ticker24h | null | undefined;
  /** The user's holdings. */
  assets: RequestState<UserAssetRecord[]>;
  detail: ProjectRecord | null | undefined;
};

/** Order sheet of a trading pair. The selected order type is kept between openings, the fields are not. */
export function TradePopupModal(props: OrderSheetProps) {
  const { visible, onClose, currencyPair } = props;
  const { open, close } = useSelfClosing(visible);
  const sheet = useSheetMotion({ visible: open, motion: MOTION, onClosed: onClose });
  const tradingSession = useTradingSession(open, currencyPair);
  const { orderType } = useUserSettings(({ tradeSettings }) => tradeSettings);
  const [chosenType, chooseType] = useState<OrderType>(orderType === 2 ? 2 : 1);
  const { sheetHeight } = useSheetSize();

  const leave = () => {
    Keyboard.dismiss();
    close();
  };
  return (
    <SheetFrame
      sheet={sheet}
      dimming="transparent"
      veil={<Veil />}
      onPressOutside={leave}
      backgroundColor="transparent"
      keyboardCovers
      label={currencyPair}
      style={{ height: sheetHeight }}
    >
      <SheetContent
        {...props}
        visible={open}
        tradingSession={tradingSession}
        orderType={chosenType}
        onOrderType={chooseType}
      />
    </SheetFrame>
  );
}

/** Blurs and darkens the page behind the sheet. */
function Veil() {
  return (
    <>
      <BlurView
        tint="dark"
        intensity={system.os === 'ios' ? 20 : 15}
        style={StyleSheet.absoluteFill}
      />
      <LinearGradient
        colors={['rgba(0, 0, 0, 0.1)', 'rgba(0, 0, 0, 0.3)']}
        start={{ x: 0, y: 0 }}
        end={{ x: 1, y: 1 }}
        style={StyleSheet.absoluteFill}
      />
    </>
  );
}
