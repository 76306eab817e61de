import { LinearGradient } from 'expo-linear-gradient';
import { BlurView } from 'expo-blur';
import { useState } from 'react';
import { Keyboard, StyleSheet, useWindowDimensions, View } from 'react-native';
import { Easing, withDelay, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ASSET_CODE_QEL } from '@/core/constants';
import { toPlainDecimal } from '@/core/formats/numbers';
import { useUserSettings } from '@/core/stores/settings';
import { system } from '@/device/system';
import type { UserAssetRecord } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { MinioImage } from '@/media/images/MinioImage';
import { Touchable } from '@/ui/buttons/Touchable';
import { isPad } from '@/ui/decorations/isPad';
import { KeyboardDismissArea } from '@/ui/overlays/KeyboardDismissArea';
import { SheetFrame } from '@/ui/overlays/SheetFrame';
import { useSelfClosing } from '@/ui/overlays/use-self-closing';
import { useSheetMotion, type SheetMotion } from '@/ui/overlays/use-sheet-motion';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import type { OrderDirection, OrderType, ProjectRecord, Ticker24h } from '../api';
import { useTradingSession, type TradingSession } from '../session/use-trading-session';
import { OrderForm } from './OrderForm';
import { kindOf } from './order-kinds';
import { SheetPicture } from './SheetPicture';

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

type Props = {
  visible: boolean;
  /** The side on which it opens. */
  type: OrderDirection;
  /** Called once it has closed. */
  onClose: () => void;
  currencyPair: string;
  ticker24h: Ticker24h | null | undefined;
  userAssets: readonly UserAssetRecord[];
  detail: ProjectRecord | null | undefined;
};

/** Above the sheet there is always room for the tap that closes it. */
const ROOM_ABOVE = 32;

/** Drawn for phones of 393 points; short ones and tablets give it what room they have. */
const useSheetHeight = () => {
  const { width, height } = useWindowDimensions();
  const { top } = useSafeAreaInsets();
  return isPad
    ? Math.min(766, height - 160)
    : Math.min((width * 766) / 393, height - top - ROOM_ABOVE);
};

/** The order sheet of a pair. The order type stays from one opening to the next, the fields do not. */
export function TradePopupModal(props: Props) {
  const { visible, onClose, currencyPair } = props;
  const { open, close } = useSelfClosing(visible);
  const sheet = useSheetMotion({ visible: open, motion: MOTION, onClosed: onClose });
  const tradingSession = useTradingSession(open, currencyPair);
  const { orderType } = useUserSettings(({ tradeSettings }) => tradeSettings);
  const [chosenType, chooseType] = useState<OrderType>(orderType === 2 ? 2 : 1);
  const height = useSheetHeight();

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
      ground="transparent"
      keyboardCovers
      label={currencyPair}
      style={{ height }}
    >
      <Content
        {...props}
        tradingSession={tradingSession}
        orderType={chosenType}
        onOrderType={chooseType}
      />
    </SheetFrame>
  );
}

/** The page shines through as behind dark glass. */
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

type ContentProps = Props & {
  tradingSession: TradingSession;
  orderType: OrderType;
  onOrderType: (orderType: OrderType) => void;
};

const SIDES = [
  { side: 0, label: 'trade:market.switch.buy' },
  { side: 1, label: 'trade:market.switch.sell' },
] as const;

function Content(props: ContentProps) {
  const { t } = useTranslation('trade');
  const { theme, primary } = useTheme();
  const { detail, ticker24h, orderType, onOrderType } = props;
  const [side, setSide] = useState(props.type);
  // the tab that lies behind has the colour of the other side
  const behind = side === 0 ? theme.lowColor : primary;

  const turnTo = (next: OrderDirection) => {
    setSide(next);
    onOrderType(1);
  };
  return (
    <KeyboardDismissArea style={styles.fill}>
      <View style={[styles.strip, { backgroundColor: behind }]} />
      <SheetPicture side={side} />
      <View accessibilityRole="tablist" style={styles.sides}>
        {SIDES.map(({ side: own, label }) => (
          <Touchable
            key={own}
            accessibilityRole="tab"
            aria-selected={own === side}
            onPress={() => turnTo(own)}
            style={styles.side}
          >
            <ThemeAppText bold fontSize={16} color={own === side ? undefined : '#141826'}>
              {t(label)}
            </ThemeAppText>
          </Touchable>
        ))}
      </View>
      <View style={styles.content}>
        <View style={styles.pair}>
          {detail?.icon && (
            <MinioImage uri={detail.icon} width={52} height={52} imageStyle={styles.icon} />
          )}
          <View style={styles.names}>
            <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1}>
              {detail?.code ?? ''}
            </ThemeAppText>
            <ThemeAppText bold fontSize={16} lineHeight={22}>
              {`${toPlainDecimal(ticker24h?.currentPrice ?? 0)} ${ASSET_CODE_QEL}`}
            </ThemeAppText>
          </View>
        </View>
        <NewTabs
          scrollEnabled
          tabList={[
            { key: '1', name: t('market.confirm.limit') },
            { key: '2', name: t('market.confirm.market') },
          ]}
          value={String(orderType)}
          setValue={key => onOrderType(key === '2' ? 2 : 1)}
          indicatorBgColor={side === 0 ? primary : theme.lowColor}
          containerStyle={styles.tabs}
        />
        <OrderForm
          key={`${side}/${orderType}`}
          kind={kindOf(side, orderType)}
          tradingSession={props.tradingSession}
          currencyPair={props.currencyPair}
          ticker24h={ticker24h}
          userAssets={props.userAssets}
        />
      </View>
    </KeyboardDismissArea>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  strip: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 60,
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
  },
  sides: { flexDirection: 'row', height: 44 },
  side: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  content: { flex: 1, paddingTop: 22 },
  pair: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 24 },
  icon: { borderRadius: 8 },
  names: { flexShrink: 1 },
  tabs: { marginTop: 8, marginBottom: 10, marginHorizontal: 24 },
});
