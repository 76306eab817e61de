import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { toPlainDecimal } from '@/core/formats/numbers';
import { useTranslation } from '@/localisation/i18n';
import { MinioImage } from '@/media/images/MinioImage';
import { Touchable } from '@/ui/buttons/Touchable';
import { KeyboardDismissArea } from '@/ui/overlays/KeyboardDismissArea';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import type { OrderDirection, OrderType } from '../api';
import type { TradingSession } from '../session/use-trading-session';
import { kindOf, SIDES } from './order-kinds';
import { OrderForm } from './OrderForm';
import { useSheetSize } from './sheet-size';
import { SheetPicture } from './SheetPicture';
import type { OrderSheetProps } from './TradePopupModal';

type Props = OrderSheetProps & {
  tradingSession: TradingSession;
  orderType: OrderType;
  onOrderType: (orderType: OrderType) => void;
};

/** Buy and sell tabs, the product, the order type and the order form. */
export function SheetContent(props: Props) {
  const { t } = useTranslation('trade');
  const { theme, primary } = useTheme();
  const { detail, ticker24h, orderType, onOrderType } = props;
  const [side, setSide] = useState(props.type);
  const { isTiny } = useSheetSize();
  const iconSize = isTiny ? 28 : 52;
  // the inactive tab has the colour of the other side
  const inactiveTabColor = side === 0 ? theme.lowColor : primary;

  const selectSide = (next: OrderDirection) => {
    setSide(next);
    onOrderType(1);
  };
  return (
    <KeyboardDismissArea style={styles.fill}>
      <View style={[styles.strip, { backgroundColor: inactiveTabColor }]} />
      <SheetPicture side={side} />
      <View accessibilityRole="tablist" style={styles.sides}>
        {SIDES.map(({ side: own, label }) => (
          <Touchable
            key={own}
            accessibilityRole="tab"
            aria-selected={own === side}
            onPress={() => selectSide(own)}
            style={styles.side}
          >
            <ThemeAppText bold fontSize={16} color={own === side ? undefined : COLORS.page}>
              {t(label)}
            </ThemeAppText>
          </Touchable>
        ))}
      </View>
      <View style={[styles.content, isTiny && styles.tiny]}>
        <View style={styles.pair}>
          {detail?.icon && (
            <MinioImage
              uri={detail.icon}
              width={iconSize}
              height={iconSize}
              imageStyle={styles.icon}
            />
          )}
          <View style={[styles.names, isTiny && styles.line]}>
            <ThemeAppText bold fontSize={16} lineHeight={22} numberOfLines={1} style={styles.names}>
              {detail?.code ?? ''}
            </ThemeAppText>
            <ThemeAppText bold fontSize={16} lineHeight={22}>
              {ticker24h === undefined
                ? '-'
                : `${toPlainDecimal(ticker24h?.currentPrice ?? 0)} ${ASSET_CODE_QEL}`}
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
          containerStyle={[styles.tabs, isTiny && styles.tinyTabs]}
        />
        <OrderForm
          key={`${side}/${orderType}`}
          kind={kindOf(side, orderType)}
          visible={props.visible}
          tradingSession={props.tradingSession}
          currencyPair={props.currencyPair}
          ticker24h={ticker24h}
          assets={props.assets}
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
  tiny: { paddingTop: 8 },
  pair: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 24 },
  icon: { borderRadius: 8 },
  names: { flexShrink: 1 },
  line: { flexDirection: 'row', gap: 12 },
  tabs: { marginTop: 8, marginBottom: 20, marginHorizontal: 24 },
  tinyTabs: { marginTop: 4, marginBottom: 6 },
});
