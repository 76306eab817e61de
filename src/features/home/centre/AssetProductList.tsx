import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useStack } from '@/core/navigation/navigation';
import { getuserAssetsList } from '@/features/wallet/api';
import { useTranslation } from '@/localisation/i18n';
import { Touchable } from '@/ui/buttons/Touchable';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { NewTabs } from '@/ui/tabs/NewTabs';
import { ReloadLine, RequestEmpty } from '@/ui/RequestView';
import { ThemeAppText } from '@/ui/theme/components';
import { useTheme } from '@/ui/theme/theme';
import { LottieEmpty } from '@/ui/widgets/LottieEmpty';
import type { Refreshable } from './AssetAccountCard';
import { AssetFilterBar } from './AssetFilterBar';
import {
  DEFAULT_FILTER,
  filterItems,
  itemsOfTab,
  type AssetFilter,
  type AssetTab,
} from './asset-filters';
import { getAllTradingAssets } from './circulating-holdings';
import { mergeHoldings } from './merge-holdings';
import { PowAssetItemV2 } from './PowAssetItemV2';

/** Data products of the user, with the holdings of both token libraries combined. */
export function AssetProductList({ ref }: { ref?: Ref<Refreshable> }) {
  const { t } = useTranslation('tabbar');
  const { primary } = useTheme();
  const { push } = useStack();
  const personal = useRequest(getuserAssetsList, [], { onFocus: true });
  const trading = useRequest(getAllTradingAssets, [], { onFocus: true });
  useImperativeHandle(ref, () => ({
    refresh: () => Promise.all([personal.reload(), trading.reload()]),
  }));
  const [tab, setTab] = useState<AssetTab>('assetsTotal');
  const [filters, setFilters] = useState<Partial<Record<AssetTab, AssetFilter>>>({});
  const filter = filters[tab] ?? DEFAULT_FILTER;

  const items = mergeHoldings(personal.data ?? [], trading.data ?? []);
  const count = (key: AssetTab) => itemsOfTab(items, key).length;
  const rows = filterItems(items, tab, filter);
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
            <AssetFilterBar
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
});
