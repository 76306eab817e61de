import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState } from 'react';
import {
  ScrollView,
  StyleSheet,
  useWindowDimensions,
  View,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { hexToRgba } from '@/core/formats/colours';
import { useRequest, type RequestState } from '@/core/hooks/use-request';
import { useToast } from '@/core/overlays/use-toast';
import { captureAct } from '@/core/services/analytics';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { AppText } from '@/ui/AppText';
import { Button } from '@/ui/buttons/Button';
import { Touchable } from '@/ui/buttons/Touchable';
import { RadialGradientCard } from '@/ui/decorations/RadialGradientCard';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { RollingNumber } from '@/ui/widgets/RollingNumber';
import { getRechargeOrderPage, getuserAssetsList } from '../api';
import { RecentOrders } from '../orders/RecentOrders';
import { heldQel } from '../shared/held-qel';
import { CURRENCY_SYMBOL_MAP } from '../shared/recharge-codes';
import type { IAPProduct } from './purchases';
import { TokenPicture } from './TokenPicture';
import { useIAP } from './use-iap';

const CANCELLED = 'user-cancelled';

/** Buys QEL in the App Store. */
export function RechargeIAP() {
  const { t } = useTranslation('payment');
  const userId = useUserInfo(state => state.user?.id);
  const { ToastSuccess, ToastFail } = useToast();
  const [selected, setSelected] = useState('');
  const [isLoading, setIsLoading] = useState(true);
  const holdings = useRequest(getuserAssetsList);
  const orders = useRequest(() => getRechargeOrderPage({ current: 1, size: 10 }));

  const iap = useIAP({
    onPurchaseSuccess: ({ productId }) => {
      captureAct('iap_payment_success', '支付成功', { product_id: productId });
      ToastSuccess(t('recharge.paySuccess'));
      setSelected('');
      void holdings.reload();
      void orders.reload();
      void iap.refreshInventory();
    },
    onPurchaseError: ({ code }) => {
      if (code !== CANCELLED) return;
      ToastFail(t('recharge.iapCancelled'));
      captureAct('iap_user_cancel_payment', '用户取消支付');
    },
  });

  const load = useEffectEvent(async () => {
    setIsLoading(true);
    await iap.refreshInventory();
    setIsLoading(false);
  });
  const [turn, setTurn] = useState(0);
  useEffect(() => void load(), [turn]);

  const product = iap.products.find(({ id }) => id === selected);
  const pay = () => {
    if (!product) return ToastFail(t('rechargeIAP.pleaseSelectProduct'));
    captureAct('iap_comfirm_payment', '确认支付', { product_id: product.id });
    return iap.requestPurchase(product.id);
  };
  const held = holdings.data && heldQel(holdings.data);

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('rechargeIAP.navTitle') }}>
      {isLoading || (holdings.loading && !holdings.data) ? (
        <View style={styles.middle}>
          <Loading text={t('rechargeIAP.loading')} />
        </View>
      ) : iap.products.length === 0 ? (
        <View style={styles.middle}>
          <ThemeAppText>{t('rechargeIAP.loadFailed')}</ThemeAppText>
          <Button
            onPress={() => {
              void holdings.reload();
              setTurn(turn + 1);
            }}
          >
            {t('rechargeIAP.reload')}
          </Button>
        </View>
      ) : (
        <>
          <ScrollView contentContainerStyle={styles.page}>
            <AccountBalance {...held} request={holdings} />
            <View style={styles.panel}>
              <ThemeAppText fontSize={16} bold lineHeight={60} style={styles.title}>
                {t('rechargeIAP.buyComputePower')}
              </ThemeAppText>
              <RechargeOptions
                products={iap.products}
                productId={selected}
                setProductId={setSelected}
              />
            </View>
            <RecentOrders
              list={(orders.data?.records ?? []).filter(order => order?.userId === userId)}
              request={orders}
            />
          </ScrollView>
          <PaymentButton product={product} busy={iap.purchasing} onPress={pay} />
        </>
      )}
    </SafeAreaViewPage>
  );
}

/** Sizes of the balance: the more digits, the smaller they are, to leave the coin its place. */
const sizeOf = (total = 0) => (total < 1_000_000 ? 32 : total < 1_000_000_000 ? 24 : 18);

/** On a narrower window the pictures make room for the figures. */
const NARROW = 360;

type BalanceProps = {
  total?: number;
  available?: number;
  /** What they come from. */
  request: RequestState<unknown>;
};

function AccountBalance({ total, available, request }: BalanceProps) {
  const { width } = useWindowDimensions();
  const { t } = useTranslation('payment');
  const { text } = useTheme();
  const textStyle = { color: text.textColorPrimary, fontWeight: 'bold' } as const;
  return (
    <RadialGradientCard containerStyle={styles.balance}>
      <TokenPicture size={width < NARROW ? 56 : 84} style={styles.coin} />
      <ThemeAppText fontSize={18} bold>
        {t('rechargeIAP.accountBalance')}
      </ThemeAppText>
      <View style={styles.row}>
        <RollingNumber
          value={total ?? '-'}
          useGrouping
          toFixed={2}
          fontSize={sizeOf(total)}
          textStyle={textStyle}
        />
        <ThemeAppText fontSize={16} bold>
          {ASSET_CODE_QEL}
        </ThemeAppText>
      </View>
      {available === undefined ? (
        <ReloadLine requests={[request]} />
      ) : (
        <View style={styles.row}>
          <ThemeAppText fontSize={12} bold>
            {t('rechargeIAP.availableBalance')}
          </ThemeAppText>
          <RollingNumber
            value={available}
            useGrouping
            toFixed={2}
            fontSize={14}
            textStyle={textStyle}
          />
        </View>
      )}
    </RadialGradientCard>
  );
}

const COLUMNS = 3;

type OptionsProps = {
  products: readonly IAPProduct[];
  /** Of the chosen one, or empty. */
  productId: string;
  setProductId: (id: string) => void;
};

function RechargeOptions({ products, productId, setProductId }: OptionsProps) {
  const rows = Array.from({ length: Math.ceil(products.length / COLUMNS) }, (_, row) =>
    Array.from({ length: COLUMNS }, (__, column) => products[row * COLUMNS + column]),
  );
  return rows.map((row, place) => (
    <View key={place} style={styles.options}>
      {row.map((product, column) =>
        product ? (
          <RechargeOption
            key={product.id}
            product={product}
            isSelected={product.id === productId}
            onPress={() => setProductId(product.id === productId ? '' : product.id)}
          />
        ) : (
          <View key={column} style={styles.option} />
        ),
      )}
    </View>
  ));
}

type OptionProps = { product: IAPProduct; isSelected: boolean; onPress: () => void };

/** The sign that the store writes before or after the number. */
const signOf = ({ currency, displayPrice }: IAPProduct) =>
  CURRENCY_SYMBOL_MAP[currency as 'CNY'] ?? displayPrice.replace(/[\d\s.,]/g, '');

function RechargeOption({ product, isSelected, onPress }: OptionProps) {
  const isNarrow = useWindowDimensions().width < NARROW;
  const { t } = useTranslation('payment');
  const isOut = product.inventory <= 0;
  const look = isOut ? LOOKS.out : isSelected ? LOOKS.selected : LOOKS.free;
  const tone = isOut ? 'tertiary' : 'primary';
  return (
    <Touchable
      disabled={isOut}
      aria-selected={isSelected}
      onPress={onPress}
      touchMargin={10}
      style={styles.option}
    >
      <LinearGradient
        colors={look.outline ?? look.ground}
        style={[styles.ground, look.outline && styles.outline]}
      >
        {look.outline && <LinearGradient colors={look.ground} style={styles.inside} />}
      </LinearGradient>
      {/* the words of a tile that is sold out need its whole width */}
      {!(isNarrow && isOut) && <TokenPicture size={30} style={styles.token} />}
      <View style={[styles.stock, look.outline && styles.moved, look.tag]}>
        <AppText style={[styles.left, look.left]}>
          {isOut ? t('rechargeIAP.outOfStock') : `${product.inventory} ${t('rechargeIAP.unit')}`}
        </AppText>
      </View>
      <ThemeAppText bold tone={tone} numberOfLines={1}>
        {product.title}
      </ThemeAppText>
      <ThemeAppText fontSize={21} bold tone={tone} numberOfLines={1} adjustsFontSizeToFit>
        {`${signOf(product)}${product.price}`}
      </ThemeAppText>
    </Touchable>
  );
}

type ButtonProps = { product?: IAPProduct; busy: boolean; onPress: () => unknown };

/** Stays at the bottom, over the end of the page. */
function PaymentButton({ product, busy, onPress }: ButtonProps) {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
  return (
    <View style={styles.footer} pointerEvents="box-none">
      <LinearGradient
        colors={[hexToRgba(bg.bgColorSecondary, 0.1), bg.bgColorSecondary]}
        locations={[0, 0.5]}
        style={StyleSheet.absoluteFill}
        pointerEvents="none"
      />
      <Button
        type="primary"
        fill
        disabled={busy}
        onPress={onPress}
        style={[styles.pay, !product && styles.unset]}
        textStyle={{ fontSize: 16 }}
      >
        {product
          ? t('rechargeIAP.confirmAndPay', { price: product.displayPrice })
          : t('rechargeIAP.pleaseSelect')}
      </Button>
    </View>
  );
}

type Look = {
  outline?: readonly [string, string];
  ground: readonly [string, string];
  tag: ViewStyle;
  left: TextStyle;
};

const LOOKS: Readonly<Record<'out' | 'selected' | 'free', Look>> = {
  out: {
    ground: [COLORS.raised, '#606266'],
    tag: { backgroundColor: COLORS.textTertiary },
    left: { color: '#3D3D3D' },
  },
  selected: {
    outline: [COLORS.primary, 'rgba(136, 91, 255, 0)'],
    ground: ['#3B2E73', '#7650DC'],
    tag: { backgroundColor: '#FDEC7C' },
    left: { color: '#3D3D3D' },
  },
  free: {
    // the violet at three tenths on the ground of the tile
    ground: [COLORS.box, '#423974'],
    tag: { backgroundColor: COLORS.primary },
    left: { color: '#FFFFFF' },
  },
};

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  page: { padding: 16, paddingBottom: 120 },
  balance: { height: 170, padding: 20, gap: 12, borderRadius: 16 },
  coin: { position: 'absolute', top: 10, right: 14 },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  panel: {
    marginTop: -16,
    marginBottom: 28,
    paddingHorizontal: 16,
    paddingBottom: 20,
    gap: 32,
    borderRadius: 16,
    backgroundColor: '#1D2230',
  },
  title: { marginBottom: -32 },
  options: { flexDirection: 'row', gap: 16 },
  option: {
    flex: 1,
    height: 102,
    paddingTop: 18,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  ground: { ...StyleSheet.absoluteFill, borderRadius: 16 },
  outline: { padding: 2 },
  inside: { flex: 1, borderRadius: 14 },
  stock: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderTopLeftRadius: 14,
    borderBottomRightRadius: 10,
  },
  moved: { top: 2, left: 2 },
  left: { fontSize: 10 },
  token: { position: 'absolute', top: -8, right: -8 },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 100,
    paddingHorizontal: 24,
    paddingTop: 20,
  },
  pay: { height: 48, borderRadius: 24 },
  unset: { opacity: 0.9 },
});
