import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { ASSET_CODE_QEL } from '@/core/constants';
import { formatAmount } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import type { ApiResult } from '@/core/request/result';
import {
  getuserAssetsList,
  getUserTradingAssets,
  tradingRows,
  type TradingAssetRecord,
} from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { MinioFile } from '@/media/files/MinioFile';
import { Touchable } from '@/ui/buttons/Touchable';
import { FillArrow } from '@/ui/decorations/FillArrow';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { useActionSheet } from '@/ui/overlays/ActionSheetProvider';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ReloadLine, RequestEmpty } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { COLORS } from '@/ui/theme/tokens';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import { PricePercent } from '@/ui/widgets/PricePercent';
import type { Refreshable } from './AssetAccountCard';
import { mergeHoldings, type MergedAssetItem } from './merge-holdings';

/** Rows of a page of circulating holdings. */
const PAGE = 10;

type Tab = 'assetsTotal' | 'personal' | 'trading' | 'preOrder';
type Issuer = 'all' | 'created' | 'participated';
type Figures = 'marketValue' | 'circulatingOriginal' | 'tradableTotal';
type Filter = { left: Issuer; right: Figures };

const KEPT: Readonly<Record<Tab, (item: MergedAssetItem) => boolean>> = {
  assetsTotal: () => true,
  personal: item => item.hasPersonal,
  trading: item => item.hasTrading,
  preOrder: item => item.preOrderAmount > 0,
};

const ISSUED: Readonly<Record<Issuer, (item: MergedAssetItem) => boolean>> = {
  all: () => true,
  created: item => item.isCreator,
  participated: item => !item.isCreator,
};

const START: Filter = { left: 'all', right: 'marketValue' };

/** All that circulates, page by page, so that no holding is missing. */
const readCirculating = async (): Promise<ApiResult<TradingAssetRecord[]>> => {
  const rows = new Map<string, TradingAssetRecord>();
  for (let page = 1; ; page++) {
    const [failure, data] = await getUserTradingAssets({ page, size: PAGE });
    if (failure) return [failure, undefined];
    const more = tradingRows(data);
    const known = rows.size;
    for (const row of more) if (row) rows.set(row.assetCode, row);
    // a server that answers with the whole list brings the same rows again
    if (more.length < PAGE || rows.size === known) return [null, [...rows.values()]];
  }
};

/** The data products that the user holds, in both libraries together. */
export function AssetProductList({ ref }: { ref?: Ref<Refreshable> }) {
  const { t } = useTranslation('tabbar');
  const { primary } = useTheme();
  const { push } = useStack();
  const personal = useRequest(getuserAssetsList, [], { onFocus: true });
  const trading = useRequest(readCirculating, [], { onFocus: true });
  useImperativeHandle(ref, () => ({
    refresh: () => Promise.all([personal.reload(), trading.reload()]),
  }));
  const [tab, setTab] = useState<Tab>('assetsTotal');
  const [filters, setFilters] = useState<Partial<Record<Tab, Filter>>>({});
  const filter = filters[tab] ?? START;

  const items = mergeHoldings(personal.data ?? [], trading.data ?? []);
  const count = (key: Tab) => items.filter(KEPT[key]).length;
  const rows = items
    .filter(KEPT[tab])
    .filter(item => tab === 'preOrder' || ISSUED[filter.left](item));
  const parts = [personal, trading];
  const isKnown = parts.every(({ data }) => data !== undefined);
  const isWaiting = !isKnown && parts.some(({ loading }) => loading);
  const failed = parts.filter(({ error }) => error);

  return (
    <View style={styles.list}>
      <View style={styles.head}>
        <ThemeAppText fontSize={20} bold>
          {t('account.dataProduct')}
          {isKnown && `(${items.length})`}
        </ThemeAppText>
        {items.length > 0 && (
          <Touchable
            onPress={() => push('OrderList', { type: 'HistoryOrder' })}
            style={styles.orders}
          >
            <ThemeAppText>{t('account.historyOrder')}</ThemeAppText>
            <SvgIcon name="order" size={14} />
          </Touchable>
        )}
      </View>
      {items.length === 0 ? (
        !isWaiting && (
          <View style={{ marginVertical: 70 }}>
            <RequestEmpty
              request={{
                error: failed[0]?.error,
                reload: () => failed.forEach(({ reload }) => void reload()),
              }}
            />
          </View>
        )
      ) : (
        <>
          <ReloadLine requests={parts} />
          <NewTabs
            scrollEnabled
            tabList={[
              {
                key: 'assetsTotal',
                name: `${t('compute:accountDetails.assetsTotal')}(${count('assetsTotal')})`,
              },
              {
                key: 'personal',
                name: `${t('compute:accountDetails.personalAccount')}(${count('personal')})`,
              },
              {
                key: 'trading',
                name: `${t('compute:accountDetails.tradingAccount')}(${count('trading')})`,
              },
              { key: 'preOrder', name: t('account.tabs.preOrder') },
            ]}
            value={tab}
            setValue={setTab}
            indicatorBgColor={primary}
            containerStyle={styles.tabs}
          />
          {tab !== 'preOrder' && count(tab) > 0 && (
            <FilterBar
              filter={filter}
              onChange={change => setFilters({ ...filters, [tab]: { ...filter, ...change } })}
            />
          )}
          {rows.map(item => (
            <PowAssetItemV2 key={item.assetCode} item={item} tab={tab} rightFilter={filter.right} />
          ))}
          {rows.length === 0 && (
            <View style={{ marginTop: 40 }}>
              <LottieEmpty text={t('common:status.noData')} />
            </View>
          )}
        </>
      )}
    </View>
  );
}

type FilterBarProps = { filter: Filter; onChange: (change: Partial<Filter>) => void };

function FilterBar({ filter, onChange }: FilterBarProps) {
  const { t } = useTranslation('compute');
  const { showActionSheet } = useActionSheet();
  const issuers = {
    all: t('actions.all'),
    created: t('actions.created'),
    participated: t('actions.participated'),
  };
  const figures = {
    marketValue: t('labels.marketValue'),
    circulatingOriginal: `${t('labels.circulatingPoW')} / ${t('labels.originalPoW')}`,
    tradableTotal: `${t('labels.tradablePoW')} / ${t('labels.totalHeldPoW')}`,
  };
  const ask = <Key extends string>(options: Record<Key, string>, choose: (key: Key) => void) =>
    showActionSheet({
      description: t('tabbar:account.actions.selectTypes'),
      cancelText: t('common:actions.close'),
      closeOnClickAction: true,
      actions: Object.values<string>(options).map(name => ({ name })),
      onSelect: (_, place) => {
        const key = (Object.keys(options) as Key[])[place];
        if (key) choose(key);
      },
    });

  return (
    <View style={styles.filters}>
      <Touchable onPress={() => ask(issuers, left => onChange({ left }))} style={styles.filter}>
        <ThemeAppText fontSize={12} tone="secondary">
          {issuers[filter.left]}
        </ThemeAppText>
        <FillArrow size={8} color={COLORS.textSecondary} />
      </Touchable>
      <Touchable onPress={() => ask(figures, right => onChange({ right }))} style={styles.filter}>
        <ThemeAppText fontSize={12} lineHeight={14} tone="secondary" style={styles.right}>
          {figures[filter.right].split(' / ').join('\n')}
        </ThemeAppText>
        <FillArrow size={8} color={COLORS.textSecondary} />
      </Touchable>
    </View>
  );
}

type ItemProps = { item: MergedAssetItem; tab: Tab; rightFilter: Figures };

function PowAssetItemV2({ item, tab, rightFilter }: ItemProps) {
  const { t } = useTranslation('compute');
  const { push } = useStack();
  const { assetCode, projectId } = item;
  return (
    <Touchable
      accessibilityRole={projectId ? 'link' : 'text'}
      disabled={!projectId}
      onPress={() =>
        projectId &&
        push('ProjectInfo', { projectId, currencyPair: `${assetCode}/${ASSET_CODE_QEL}` })
      }
      style={styles.item}
    >
      <MinioFile uri={item.assetIcon} width={58} height={58} containerStyle={styles.icon} />
      <View style={styles.names}>
        <ThemeAppText fontSize={16} bold numberOfLines={1}>
          {item.assetCode || t('status.unissued')}
        </ThemeAppText>
        <ThemeAppText fontSize={12} numberOfLines={1}>
          {item.assetName || '-'}
        </ThemeAppText>
      </View>
      <View style={styles.figures}>
        <Amounts {...{ item, tab, rightFilter }} />
      </View>
    </Touchable>
  );
}

function Amounts({ item, tab, rightFilter }: ItemProps) {
  const { assetCode, hasTrading } = item;
  const main = (text: string | number) => (
    <ThemeAppText fontSize={16} bold numberOfLines={1}>
      {text}
    </ThemeAppText>
  );
  if (tab === 'preOrder') return main(item.preOrderAmount);
  if (rightFilter === 'marketValue') {
    if (!hasTrading) return <UnissuedBadge />;
    return (
      <>
        {main(
          item.valueInQel ? `${item.valueInQel} QEL` : formatAmount(item.combinedAvailableAmount),
        )}
        <PricePercent percent={item.priceChangePercent} fontSize={12} />
      </>
    );
  }
  const [first, second] =
    rightFilter === 'circulatingOriginal'
      ? [item.tradingTotalAmount, item.assetTotalAmount]
      : {
          assetsTotal: [item.combinedAvailableAmount, item.combinedTotalAmount],
          personal: [item.assetAvailableAmount, item.assetTotalAmount],
          trading: [item.tradingAvailableAmount, item.tradingTotalAmount],
        }[tab];
  return (
    <>
      {hasTrading ? main(`${formatAmount(first ?? 0)} ${assetCode}`) : <UnissuedBadge />}
      <ThemeAppText fontSize={12} tone="secondary" numberOfLines={1}>
        {`${formatAmount(second ?? 0)} ${assetCode}`}
      </ThemeAppText>
    </>
  );
}

function UnissuedBadge() {
  const { t } = useTranslation('compute');
  return (
    <View style={styles.badge}>
      <ThemeAppText fontSize={10} tone="secondary">
        {t('status.unissued')}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingBottom: 100 },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 16,
  },
  orders: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  tabs: { marginBottom: 16 },
  /** As high for one line as for two. */
  filters: {
    minHeight: 28,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    marginBottom: 16,
  },
  filter: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  right: { textAlign: 'right' },
  item: { flexDirection: 'row', alignItems: 'center', gap: 16, marginBottom: 16 },
  icon: { borderRadius: 8, overflow: 'hidden' },
  names: { flex: 1, gap: 6 },
  figures: { flexShrink: 1, alignItems: 'flex-end', gap: 6 },
  badge: {
    borderWidth: 1,
    borderColor: '#333333',
    borderRadius: 10,
    paddingHorizontal: 8,
    paddingVertical: 2,
  },
});
