import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useRequest } from '@/core/hooks/use-request';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useRouteParams } from '@/core/navigation/navigation';
import type { PageQuery } from '@/core/request/pages';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Loading } from '@/ui/Loading';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { getAssetsInOutStat, wholesalerPage, type AssetLedgerRecord } from '../api';
import { LinearGradientBlock } from '../LinearGradientBlock';
import { LOADING_BACKDROP, formatLedgerAmount, LedgerCard, NoEntries } from './LedgerCard';
import { monthOf, periodOf, thisMonth } from '../shared/month';
import { PickerButton } from './PickerButton';
import { PAGE_SIZE, useFilters } from './use-filters';

const ALL = '-1';
/** Business types of purchases and withdrawals, which have rows for the price. */
const PRICED_TYPES: readonly unknown[] = [0, 1];
const PRICE_ROWS = ['detailList.price', 'detailList.amount'] as const;

type Filters = { businessType?: string; startTime: string; endTime: string; userId: string };

/** QEL ledger of one month. */
export function DetailList() {
  const { t } = useTranslation('payment');
  const params = useRouteParams<'PaymentDetailList'>();
  const userId = useUserInfo(state => state.user?.id) ?? '';
  const { dict, failed } = useSystemDict('BUSINESS_TYPE');
  const [first] = useState<Filters>(() => ({
    ...periodOf(thisMonth()),
    businessType: params.businessType === ALL ? undefined : params.businessType,
    userId,
  }));
  const { filters, read, change, isChanging } = useFilters(wholesalerPage, first);
  const { startTime, endTime, businessType } = filters;
  const month = monthOf(startTime);
  const totals = useRequest(
    () =>
      getAssetsInOutStat({
        startTime,
        endTime,
        businessTypes: businessType === undefined ? undefined : [Number(businessType)],
      }),
    [startTime, businessType],
    // reloaded with every page of the list
    { when: false },
  );

  const rowsOf = (entry: AssetLedgerRecord) => {
    const type = dict.find(({ value }) => value === Number(entry.businessType));
    const isPriced = PRICED_TYPES.includes(entry.businessType);
    const rows: [label: string, value: string | number][] = [
      [t('detailList.businessId'), entry.businessId || '-'],
      [t('detailList.businessType'), type?.label ?? '-'],
      [t('detailList.balance'), formatLedgerAmount(entry.remaningAmount)],
      ...(isPriced ? PRICE_ROWS.map((key): [string, number] => [t(key), 0]) : []),
      [t('detailList.fee'), entry.serviceFee ?? '-'],
      [t('detailList.description'), entry.businessDescription],
      [t('detailList.time'), entry.createTime],
    ];
    return rows.map(([label, value]) => [`${label}：`, value] as const);
  };

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('detailList.navTitle') }}>
      <View style={styles.filters}>
        <PickerButton
          label={t('detailList.businessType')}
          column={[
            { label: t('businessType.all'), value: ALL },
            ...dict.map(({ label, value }) => ({ label, value: String(value) })),
          ]}
          value={businessType ?? ALL}
          setValue={type => change({ businessType: type === ALL ? undefined : type })}
        />
        <PickerButton
          label={t('detailList.selectTime')}
          dataValue={month}
          setDataValue={chosen => change(periodOf(chosen))}
        />
      </View>
      <PullRefreshList
        api={(query: Filters & PageQuery) => {
          void totals.reload();
          return read(query);
        }}
        params={filters}
        pageSize={PAGE_SIZE}
        counted
        EmptyComponent={<NoEntries text={t('detailList.emptyText')} />}
        noMoreText={t('detailList.noMore')}
        loadingMoreText={t('detailList.loadingMore')}
        contentContainerStyle={styles.list}
        requests={[totals, failed]}
        ListHeaderComponent={<DetailHeader month={startTime.slice(5, 7)} inOutStat={totals.data} />}
        renderItem={entry => <LedgerCard change={entry.changeAmount} rows={rowsOf(entry)} />}
      />
      {isChanging && (
        <Loading fullscreen backgroundColor={LOADING_BACKDROP} text={t('rechargeIAP.loading')} />
      )}
    </SafeAreaViewPage>
  );
}

const LARGE_FONT_MAX_LENGTH = 10;

type HeaderProps = {
  month: string;
  /** Undefined until it has loaded. */
  inOutStat?: { inAmount: number; outAmount: number };
};

/** Total expenses and income of the month. */
function DetailHeader({ month, inOutStat }: HeaderProps) {
  const { t } = useTranslation('payment');
  const textOf = (value?: number | null) => {
    if (inOutStat === undefined) return '-';
    return value == null ? '0' : Number(value).toFixed(2);
  };
  const totals = [
    [t('detailList.outflow'), textOf(inOutStat?.outAmount)],
    [t('detailList.inflow'), textOf(inOutStat?.inAmount)],
  ] as const;
  const isLong = totals.some(([, value]) => value.length > LARGE_FONT_MAX_LENGTH);
  return (
    <LinearGradientBlock style={styles.totals}>
      <ThemeAppText fontSize={20} bold color="#FFFFFF">
        {`${month}${t('detailList.month')}`}
      </ThemeAppText>
      <View style={styles.row}>
        {totals.map(([label, value]) => (
          <View key={label} style={styles.total}>
            <ThemeAppText fontSize={12} bold color="#FFFFFF">
              {label}
            </ThemeAppText>
            <ThemeAppText fontSize={isLong ? 14 : 18} bold lineHeight={22} color="#FFFFFF">
              {value}
            </ThemeAppText>
          </View>
        ))}
      </View>
    </LinearGradientBlock>
  );
}

const styles = StyleSheet.create({
  filters: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  totals: { gap: 12, marginBottom: 12, padding: 16 },
  row: { flexDirection: 'row', gap: 16 },
  total: { flex: 1, gap: 4 },
  list: { paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
});
