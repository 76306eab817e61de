import { useImperativeHandle, useState, type Ref } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { getFormattedNumberParts, toNumber, type Amount } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import {
  getAccountAssetDetail,
  getPowDailyChange,
  getUserAssetProfit,
} from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { LinearGradientDivider } from '@/ui/decorations/LinearGradientDivider';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { ReloadLine } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { RollingNumber } from '@/ui/widgets/RollingNumber';
import { withData } from '../with-data';
import { AssetAccountBackground } from './AssetAccountBackground';
import { AssetOperationGrid } from './AssetOperationGrid';
import { CARD_HEIGHT, CARD_WIDTH, SCALE, TAB_HEIGHT, type AccountTab } from './card-outline';

export type Refreshable = { refresh: () => unknown };

type Props = {
  ref?: Ref<Refreshable>;
  active: AccountTab;
  setActive: (tab: AccountTab) => void;
};

/** Shown while the balance is unknown. */
const UNKNOWN = { formattedValue: '-', unit: '' };

/** Card with the balances of the user in two tabs, and the operations available for them. */
export function AssetAccountCard({ ref, active, setActive }: Props) {
  const { t } = useTranslation('tabbar');
  const [isShown, setIsShown] = useState({ computing: false, pow: false });
  const profit = useRequest(withData(getUserAssetProfit), [], { onFocus: true });
  const account = useRequest(withData(getAccountAssetDetail), [], { onFocus: true });
  const products = useRequest(withData(getPowDailyChange), [], { onFocus: true });
  useImperativeHandle(ref, () => ({
    // not awaited: the numbers roll to their new values whenever a response arrives
    refresh: () => [profit, account, products].forEach(({ reload }) => void reload()),
  }));

  const tabs = [
    { key: 'computing', label: t('account.title'), width: 130 * SCALE },
    { key: 'pow', label: 'AI Agent Token', width: 185 * SCALE },
  ] as const;
  const holdings = active === 'computing' ? account.data : products.data;
  const requests = active === 'computing' ? [account, profit] : [products];
  const hasFailed = requests.some(({ error }) => error);
  const balance = active === 'computing' ? account.data?.totalQel : products.data?.todayTotal;

  return (
    <View style={styles.card}>
      <AssetAccountBackground active={active} />
      <View style={styles.tabs} role="tablist">
        {tabs.map(({ key, label, width }) => {
          return (
            <View
              key={key}
              style={[styles.tab, { width }, key === 'pow' && { marginLeft: -11 * SCALE }]}
            >
              {/* not a parent of the eye icon, as screen readers cannot reach a button inside another one */}
              <Touchable
                role="tab"
                aria-label={label}
                aria-selected={key === active}
                onPress={() => setActive(key)}
                style={StyleSheet.absoluteFill}
              />
              <View pointerEvents="none" style={styles.label} aria-hidden>
                <ThemeAppText
                  fontSize={15 * Math.min(1, SCALE)}
                  bold
                  color="#FFFFFF"
                  numberOfLines={1}
                >
                  {label}
                </ThemeAppText>
              </View>
              {key === active ? (
                <SvgIcon
                  name={isShown[key] ? 'view' : 'hide'}
                  width={15}
                  color="#FFFFFF"
                  label={t(
                    isShown[key] ? 'tabbar:account.hideBalance' : 'tabbar:account.showBalance',
                  )}
                  onPress={() => setIsShown(old => ({ ...old, [key]: !old[key] }))}
                />
              ) : (
                // the icon of the inactive tab cannot be pressed; the rest of the tab selects it
                <Pressable accessible={false} hitSlop={10} onPress={() => {}}>
                  <SvgIcon name={isShown[key] ? 'view' : 'hide'} width={15} color="#FFFFFF" />
                </Pressable>
              )}
            </View>
          );
        })}
      </View>
      <View style={styles.content}>
        <AssetBalanceDisplay
          showAmount={isShown[active]}
          amountParts={holdings ? getFormattedNumberParts(balance || 0) : UNKNOWN}
          showDetail={active === 'computing'}
        />
        <View>
          {/* keeps its height below the reload link, so that the buttons don't move */}
          <View aria-hidden={hasFailed} style={[styles.changes, hasFailed && { opacity: 0 }]}>
            {active === 'computing' ? (
              <>
                <Change
                  label={t('account.daily')}
                  value={profit.data && (profit.data.todayProfit ?? 0)}
                />
                <Change
                  label={t('account.cumulative')}
                  value={profit.data && (profit.data.cumulativeProfit ?? 0)}
                />
              </>
            ) : (
              <DailyChange value={products.data && toNumber(products.data.change)} />
            )}
          </View>
          <ReloadLine requests={requests} style={StyleSheet.absoluteFill} />
        </View>
        <LinearGradientDivider style={styles.divider} />
        <AssetOperationGrid activeTab={active} />
      </View>
    </View>
  );
}

type BalanceProps = {
  showAmount: boolean;
  amountParts: ReturnType<typeof getFormattedNumberParts>;
  showDetail: boolean;
};

function AssetBalanceDisplay({ showAmount, amountParts, showDetail }: BalanceProps) {
  const { t } = useTranslation('tabbar');
  const { push } = useStack();
  const { formattedValue, unit } = amountParts;
  return (
    <View style={styles.balance}>
      {showAmount ? (
        <>
          <RollingNumber
            value={formattedValue}
            formatter={String}
            fontSize={32}
            lineHeight={40}
            textStyle={styles.amount}
          />
          {unit !== '' && (
            <ThemeAppText
              fontSize={32}
              bold
              lineHeight={40}
              color="#FFFFFF"
              style={{ marginLeft: 4 }}
            >
              {unit}
            </ThemeAppText>
          )}
          <ThemeAppText fontSize={16} bold color="#FFFFFF" style={styles.code}>
            QEL
          </ThemeAppText>
        </>
      ) : (
        <ThemeAppText fontSize={32} bold lineHeight={40} color="#FFFFFF">
          ****
        </ThemeAppText>
      )}
      {showDetail && (
        <Touchable touchMargin={14} onPress={() => push('AccountDetails')} style={styles.detail}>
          <SvgIcon name="detail" size={12} />
          <ThemeAppText fontSize={12}>{t('account.detail')}</ThemeAppText>
        </Touchable>
      )}
    </View>
  );
}

function Change({ label, value }: { label: string; value?: Amount }) {
  return (
    <View style={styles.change}>
      <ThemeAppText fontSize={12} tone="secondary" numberOfLines={1}>
        {label}
      </ThemeAppText>
      <ThemeAppText fontSize={16} bold numberOfLines={1}>
        {value === undefined ? '-' : toNumber(value).toFixed(2)}
      </ThemeAppText>
    </View>
  );
}

function DailyChange({ value }: { value?: number }) {
  const { t } = useTranslation('tabbar');
  const { theme, text } = useTheme();
  const change = value ?? 0;
  const color = change > 0 ? theme.highColor : change < 0 ? theme.lowColor : text.textColorPrimary;
  return (
    <View style={styles.change}>
      <ThemeAppText fontSize={12} tone="secondary">
        {t('account.daily')}
      </ThemeAppText>
      {value !== undefined && (
        <SvgIcon name={change > 0 ? 'up' : 'down'} width={10} color={color} />
      )}
      <ThemeAppText fontSize={16} bold>
        {value?.toFixed(2) ?? '-'}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { width: CARD_WIDTH, height: CARD_HEIGHT, marginBottom: 20 },
  tabs: { flexDirection: 'row', height: TAB_HEIGHT },
  tab: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  label: { flexShrink: 1 },
  content: { flex: 1, paddingTop: 20, paddingHorizontal: 20 },
  balance: { flexDirection: 'row', alignItems: 'center', height: 40, marginBottom: 16 },
  amount: { color: '#FFFFFF', fontWeight: 'bold' },
  code: { marginLeft: 8, marginTop: 10 },
  detail: { marginLeft: 'auto', flexDirection: 'row', alignItems: 'center', gap: 4 },
  changes: { flexDirection: 'row' },
  /** Narrow windows wrap the number below its label. */
  change: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  divider: { marginVertical: 20 },
});
