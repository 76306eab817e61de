import { LinearGradient } from 'expo-linear-gradient';
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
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
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { RollingNumber } from '@/ui/widgets/RollingNumber';
import { getRechargeOrderPage, getuserAssetsList } from '../api';
import { RecentOrders } from '../orders/RecentOrders';
import { CURRENCY_SYMBOL_MAP } from '../shared/recharge-codes';
import type { IAPProduct } from './purchases';
import { useIAP } from './use-iap';

const CANCELLED = 'user-cancelled';

/** Buys QEL in the App Store. */
export function RechargeIAP() {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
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
  const held = holdings.data?.find(({ assetCode }) => assetCode === 'QEL');

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('rechargeIAP.navTitle') }}>
      {isLoading ? (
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
            <AccountBalance total={held?.totalAmount} available={held?.availableAmount} />
            <View style={styles.options}>
              <ThemeAppText fontSize={16} bold lineHeight={60}>
                {t('rechargeIAP.buyComputePower')}
              </ThemeAppText>
              <View style={styles.grid}>
                {iap.products.map(option => (
                  <RechargeOption
                    key={option.id}
                    product={option}
                    isSelected={option.id === selected}
                    onPress={() => setSelected(option.id === selected ? '' : option.id)}
                  />
                ))}
              </View>
            </View>
            <RecentOrders
              list={(orders.data?.records ?? []).filter(order => order?.userId === userId)}
              isWaiting={orders.loading && !orders.data}
            />
          </ScrollView>
          <LinearGradient
            colors={[`${bg.bgColorPrimary}00`, bg.bgColorPrimary]}
            locations={[0, 0.4]}
            style={styles.footer}
          >
            <Button fill size="large" rounded disabled={iap.purchasing} onPress={pay}>
              {product
                ? t('rechargeIAP.confirmAndPay', { price: product.displayPrice })
                : t('rechargeIAP.pleaseSelect')}
            </Button>
          </LinearGradient>
        </>
      )}
    </SafeAreaViewPage>
  );
}

function AccountBalance({ total = 0, available = 0 }: { total?: number; available?: number }) {
  const { t } = useTranslation('payment');
  const { text } = useTheme();
  const textStyle = { color: text.textColorPrimary, fontWeight: 'bold' } as const;
  return (
    <RadialGradientCard containerStyle={styles.balance}>
      <ThemeAppText fontSize={18} bold>
        {t('rechargeIAP.accountBalance')}
      </ThemeAppText>
      <View style={styles.row}>
        <RollingNumber value={total} useGrouping toFixed={2} fontSize={32} textStyle={textStyle} />
        <ThemeAppText fontSize={16} bold>
          QEL
        </ThemeAppText>
      </View>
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
    </RadialGradientCard>
  );
}

type OptionProps = { product: IAPProduct; isSelected: boolean; onPress: () => void };

/** The sign that the store writes before or after the number. */
const signOf = ({ currency, displayPrice }: IAPProduct) =>
  CURRENCY_SYMBOL_MAP[currency as 'CNY'] ?? displayPrice.replace(/[\d\s.,]/g, '');

function RechargeOption({ product, isSelected, onPress }: OptionProps) {
  const { t } = useTranslation('payment');
  const isOut = product.inventory <= 0;
  const look = isOut ? LOOKS.out : isSelected ? LOOKS.selected : LOOKS.free;
  const tone = isOut ? 'tertiary' : 'primary';
  return (
    <Touchable
      disabled={isOut}
      aria-selected={isSelected}
      onPress={onPress}
      style={[styles.option, { backgroundColor: look.ground, borderColor: look.border }]}
    >
      <View style={[styles.stock, { backgroundColor: look.tag }]}>
        <AppText style={{ fontSize: 10, color: look.tagText }}>
          {isOut ? t('rechargeIAP.outOfStock') : `${product.inventory} ${t('rechargeIAP.unit')}`}
        </AppText>
      </View>
      <ThemeAppText bold tone={tone} numberOfLines={1}>
        {product.title}
      </ThemeAppText>
      <ThemeAppText fontSize={21} bold tone={tone} numberOfLines={1}>
        {signOf(product)}
        {product.price}
      </ThemeAppText>
    </Touchable>
  );
}

const LOOKS = {
  out: {
    ground: COLORS.raised,
    border: 'transparent',
    tag: COLORS.textTertiary,
    tagText: '#3D3D3D',
  },
  selected: { ground: '#5A41A8', border: COLORS.primary, tag: '#FDEC7C', tagText: '#3D3D3D' },
  free: { ground: '#2F2D4C', border: 'transparent', tag: COLORS.primary, tagText: '#FFFFFF' },
} as const;

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16 },
  page: { padding: 16, paddingBottom: 120 },
  balance: { height: 170, padding: 20, gap: 12, borderRadius: 16 },
  row: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
  options: {
    marginTop: -16,
    marginBottom: 28,
    paddingHorizontal: 16,
    paddingBottom: 20,
    borderRadius: 16,
    backgroundColor: '#1D2230',
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12, rowGap: 20 },
  option: {
    flexGrow: 1,
    flexBasis: 88,
    height: 102,
    paddingTop: 18,
    borderWidth: 2,
    borderRadius: 16,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  stock: {
    position: 'absolute',
    top: 0,
    left: 0,
    paddingHorizontal: 8,
    paddingVertical: 2,
    borderTopLeftRadius: 14,
    borderBottomRightRadius: 10,
  },
  footer: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    height: 100,
    paddingHorizontal: 24,
    paddingTop: 16,
  },
});
