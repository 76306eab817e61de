import { StyleSheet, View } from 'react-native';
import { useRouteParams } from '@/core/navigation/navigation';
import type { PageResult } from '@/core/request/pages';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { getPowAssetDetailList, type PowLedgerRecord } from '../api';
import { LOADING_BACKDROP, formatLedgerAmount, LedgerCard, NoEntries } from './LedgerCard';
import { PickerButton } from './PickerButton';
import { PAGE_SIZE, useFilters } from './use-filters';

/** Business types of product ledgers. The text `assetDetailList.types.N` is the name of type N. */
export const BUSINESS_TYPE = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

const ALL = '-1';

type Filters = { assetCode?: string; businessType?: number };

/** Ledger of a product, or of all products. */
export function AssetDetailList() {
  const { t } = useTranslation('user');
  const { assetCode } = useRouteParams<'AssetDetailList'>() ?? {};
  const { filters, read, change, isChanging } = useFilters<Filters, PageResult<PowLedgerRecord>>(
    getPowAssetDetailList,
    { assetCode },
  );
  const nameOf = (value: number) =>
    (BUSINESS_TYPE as readonly number[]).includes(value)
      ? t(`assetDetailList.types.${value as (typeof BUSINESS_TYPE)[number]}`)
      : '-';
  const rowsOf = (entry: PowLedgerRecord) =>
    [
      [t('assetDetailList.item.businessId'), entry.businessId || '-'],
      [t('assetDetailList.item.balance'), formatLedgerAmount(entry.remainingAmount)],
      [t('assetDetailList.item.businessType'), nameOf(Number(entry.businessType))],
      [t('assetDetailList.item.businessDesc'), entry.businessDesc || '-'],
      [t('assetDetailList.item.time'), entry.createTime],
    ] as const;

  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        title: t('assetDetailList.navTitle', { assetCode: assetCode || 'PoW' }),
      }}
    >
      <View style={styles.filters}>
        <PickerButton
          label={t('assetDetailList.businessType')}
          column={[
            { label: t('assetDetailList.all'), value: ALL },
            ...BUSINESS_TYPE.map(value => ({ label: nameOf(value), value: String(value) })),
          ]}
          value={String(filters.businessType ?? ALL)}
          setValue={type => change({ businessType: type === ALL ? undefined : Number(type) })}
        />
      </View>
      <PullRefreshList
        api={read}
        params={filters}
        pageSize={PAGE_SIZE}
        counted
        EmptyComponent={<NoEntries text={t('assetDetailList.emptyText')} />}
        noMoreText={t('assetDetailList.noMore')}
        loadingMoreText={t('assetDetailList.loadingMore')}
        contentContainerStyle={styles.list}
        renderItem={entry => <LedgerCard change={entry.changeAmount} rows={rowsOf(entry)} />}
      />
      {isChanging && (
        <Loading
          fullscreen
          backgroundColor={LOADING_BACKDROP}
          text={t('assetDetailList.loading')}
        />
      )}
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  filters: { flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 10 },
  list: { paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
});
