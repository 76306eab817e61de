import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatNumToString } from '@/core/formats/numbers';
import { useRouteParams } from '@/core/navigation/navigation';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { getPowAssetDetailList, type PowLedgerRecord } from '../api';
import { LEDGER_DECIMALS, LedgerCard } from './LedgerCard';
import { PickerButton } from './PickerButton';

/** The business types of products; their names are `assetDetailList.types.N`. */
export const BUSINESS_TYPE = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;

const ALL = '-1';

/** Where a product came from, and where it went. */
export function AssetDetailList() {
  const { t } = useTranslation('user');
  const { assetCode } = useRouteParams<'AssetDetailList'>() ?? {};
  const [type, setType] = useState(ALL);
  const nameOf = (value: number) =>
    (BUSINESS_TYPE as readonly number[]).includes(value)
      ? t(`assetDetailList.types.${value as (typeof BUSINESS_TYPE)[number]}`)
      : '-';
  const rowsOf = (entry: PowLedgerRecord) =>
    [
      [t('assetDetailList.item.businessId'), entry.businessId || '-'],
      [
        t('assetDetailList.item.balance'),
        formatNumToString(entry.remainingAmount ?? 0, LEDGER_DECIMALS),
      ],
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
          value={type}
          setValue={setType}
        />
      </View>
      <PullRefreshList
        api={getPowAssetDetailList}
        params={{ assetCode, businessType: type === ALL ? undefined : Number(type) }}
        pageSize={10}
        emptyText={t('assetDetailList.emptyText')}
        noMoreText={t('assetDetailList.noMore')}
        contentContainerStyle={styles.list}
        renderItem={entry => <LedgerCard change={entry.changeAmount} rows={rowsOf(entry)} />}
      />
    </SafeAreaViewPage>
  );
}

const styles = StyleSheet.create({
  filters: { flexDirection: 'row', paddingHorizontal: 16, paddingVertical: 10 },
  list: { paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
});
