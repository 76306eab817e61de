import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSharedValue, withTiming } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { platformNow } from '@/core/formats/times';
import { useRequest } from '@/core/hooks/use-request';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useUserInfo } from '@/core/stores/session';
import { getAssetDetailList, getAssetsInOutStat, type LedgerQuery } from '@/features/wallet/api';
import { periodOf } from '@/features/wallet/shared/month';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { Calendar } from '@/ui/calendar/Calendar';
import { useTheme } from '@/ui/theme/theme';
import { HEADER_HEIGHT, RecordHeader } from './RecordHeader';
import { RecordItem } from './RecordItem';

const ALL = '-1';

const EXPAND_MS = 300;

/** QEL ledger of one month. The header collapses as the list scrolls. */
export function ComputeRecords() {
  const { t } = useTranslation('payment');
  const { bg } = useTheme();
  const { top, bottom } = useSafeAreaInsets();
  const userId = useUserInfo(({ user }) => user?.id ?? '');
  const { dict, failed } = useSystemDict('BUSINESS_TYPE');
  const [businessType, setBusinessType] = useState(ALL);
  const [date, setDate] = useState(platformNow);
  const [showsMonths, setShowsMonths] = useState(false);
  const scrollY = useSharedValue(0);

  const month = { year: date.getFullYear(), month: date.getMonth() + 1 };
  const period = periodOf(month);
  const isAll = businessType === ALL;
  const totals = useRequest(
    () =>
      getAssetsInOutStat({ ...period, businessTypes: isAll ? undefined : [Number(businessType)] }),
    [businessType, period.startTime],
    // loaded together with the first page of the list, so that both include the same entries
    { when: false },
  );

  // new filters start at the top of the list, with the header expanded
  useEffect(() => {
    scrollY.set(withTiming(0, { duration: EXPAND_MS }));
  }, [scrollY, businessType, period.startTime]);

  return (
    <View style={[styles.page, { backgroundColor: bg.bgColorPrimary }]}>
      <PullRefreshList
        api={(query: LedgerQuery) => {
          if (query.current === 1) void totals.reload();
          return getAssetDetailList(query);
        }}
        params={{
          ...period,
          businessType: isAll ? undefined : businessType,
          userId,
          date: date.toISOString(),
        }}
        scrollY={scrollY}
        contentContainerStyle={{
          paddingTop: top + HEADER_HEIGHT + 20,
          paddingBottom: bottom + 20,
          paddingHorizontal: 16,
          gap: 16,
        }}
        requests={[totals, failed]}
        renderItem={entry => <RecordItem item={entry} businessTypeDict={dict} />}
      />
      <RecordHeader
        scrollY={scrollY}
        month={month}
        inAmount={totals.data && (totals.data.inAmount ?? 0)}
        outAmount={totals.data && (totals.data.outAmount ?? 0)}
        businessType={businessType}
        setBusinessType={setBusinessType}
        businessTypeColumns={[
          { label: t('businessType.all'), value: ALL },
          ...dict.map(({ label, value }) => ({ label, value: String(value) })),
        ]}
        onMonthPress={() => setShowsMonths(true)}
      />
      <Calendar
        mode="month"
        show={showsMonths}
        defaultDate={date}
        onClose={() => setShowsMonths(false)}
        onConfirm={chosen => {
          setShowsMonths(false);
          if (chosen) setDate(chosen);
        }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
