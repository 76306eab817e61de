import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { formatNumToString } from '@/core/formats/numbers';
import { useRequest } from '@/core/hooks/use-request';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useRouteParams } from '@/core/navigation/navigation';
import { useUserInfo } from '@/core/stores/session';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { BrandGradient } from '@/ui/decorations/BrandGradient';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { ThemeAppText } from '@/ui/theme/components';
import { getAssetsInOutStat, wholesalerPage, type AssetLedgerRecord } from '../api';
import { LEDGER_DECIMALS, LedgerCard } from './LedgerCard';
import { periodOf, thisMonth } from './month';
import { PickerButton } from './PickerButton';

const ALL = '-1';
/** Purchases and withdrawals name a price, too. */
const PRICED: readonly unknown[] = [0, 1];

/** A month of the user's QEL. */
export function DetailList() {
  const { t } = useTranslation('payment');
  const params = useRouteParams<'PaymentDetailList'>();
  const userId = useUserInfo(state => state.user?.id) ?? '';
  const { dict } = useSystemDict('BUSINESS_TYPE');
  const [type, setType] = useState(params?.businessType ?? ALL);
  const [month, setMonth] = useState(thisMonth);
  const period = periodOf(month);
  const businessType = type === ALL ? undefined : type;
  const totals = useRequest(
    () =>
      getAssetsInOutStat({
        ...period,
        businessTypes: businessType === undefined ? undefined : [Number(businessType)],
      }),
    [type, period.startTime],
  );

  const rowsOf = (entry: AssetLedgerRecord) => [
    [t('detailList.businessId'), entry.businessId || '-'] as const,
    [
      t('detailList.businessType'),
      dict.find(({ value }) => value === Number(entry.businessType))?.label ?? '-',
    ] as const,
    [
      t('detailList.balance'),
      formatNumToString(entry.remaningAmount ?? 0, LEDGER_DECIMALS),
    ] as const,
    ...(PRICED.includes(entry.businessType)
      ? [[t('detailList.price'), 0] as const, [t('detailList.amount'), 0] as const]
      : []),
    [t('detailList.fee'), entry.serviceFee ?? '-'] as const,
    [t('detailList.description'), entry.businessDescription] as const,
    [t('detailList.time'), entry.createTime] as const,
  ];

  return (
    <SafeAreaViewPage showTopBgImg topNavBarProps={{ title: t('detailList.navTitle') }}>
      <View style={styles.filters}>
        <PickerButton
          label={t('detailList.businessType')}
          column={[
            { label: t('businessType.all'), value: ALL },
            ...dict.map(({ label, value }) => ({ label, value: String(value) })),
          ]}
          value={type}
          setValue={setType}
        />
        <PickerButton
          label={t('detailList.selectTime')}
          dataValue={month}
          setDataValue={setMonth}
        />
      </View>
      <BrandGradient style={styles.totals}>
        <ThemeAppText fontSize={20} bold color="#FFFFFF">
          {period.startTime.slice(5, 7)}
          {t('detailList.month')}
        </ThemeAppText>
        <View style={styles.row}>
          <Total label={t('detailList.outflow')} value={totals.data?.outAmount} />
          <Total label={t('detailList.inflow')} value={totals.data?.inAmount} />
        </View>
      </BrandGradient>
      <PullRefreshList
        api={wholesalerPage}
        params={{ ...period, businessType, userId }}
        pageSize={10}
        emptyText={t('detailList.emptyText')}
        noMoreText={t('detailList.noMore')}
        contentContainerStyle={styles.list}
        renderItem={entry => <LedgerCard change={entry.changeAmount} rows={rowsOf(entry)} />}
      />
    </SafeAreaViewPage>
  );
}

function Total({ label, value }: { label: string; value?: number }) {
  return (
    <View style={styles.total}>
      <ThemeAppText fontSize={12} bold color="#FFFFFF">
        {label}
      </ThemeAppText>
      <ThemeAppText fontSize={18} bold color="#FFFFFF" numberOfLines={1}>
        {value ? value.toFixed(2) : '0'}
      </ThemeAppText>
    </View>
  );
}

const styles = StyleSheet.create({
  filters: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingVertical: 10 },
  totals: { marginHorizontal: 16, marginBottom: 12, padding: 16, gap: 12, borderRadius: 16 },
  row: { flexDirection: 'row', gap: 16 },
  total: { flex: 1, gap: 4 },
  list: { paddingHorizontal: 16, paddingBottom: 16, gap: 12 },
});
