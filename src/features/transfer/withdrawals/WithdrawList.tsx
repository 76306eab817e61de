import { useRef, useState } from 'react';
import { useRefreshReceiver } from '@/core/events';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList, type PullRefreshListHandle } from '@/media/lists/PullRefreshList';
import { Calendar } from '@/ui/calendar/Calendar';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { SlidingSearchBar } from '@/ui/search/SlidingSearchBar';
import { getWithdrawalOrderPage, type WithdrawalOrder } from '../api';
import { WithdrawListItem } from './WithdrawListItem';

const DATES = { zh: '选择日期', en: 'Choose dates' } as const;

/** Every withdrawal, by its id and by the days. */
export function WithdrawList() {
  const { t, language } = useTranslation('payment');
  const { dict } = useSystemDict('WITHDRAW_AUDIT_STATUS');
  const list = useRef<PullRefreshListHandle<WithdrawalOrder>>(null);
  const [query, setQuery] = useState<{ id: string; startTime?: string; endTime?: string }>({
    id: '',
  });
  const [choosesDays, setChoosesDays] = useState(false);
  useRefreshReceiver('WITHDRAW_LIST_REFRESH_ITEM', async ({ id }) => {
    const [, page] = await getWithdrawalOrderPage({ current: 1, size: 10, id: String(id) });
    const [order] = page?.records ?? [];
    if (order) list.current?.updateItem(order);
  });
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        align: 'left',
        children: (
          <SlidingSearchBar
            placeholder={t('withdrawList.searchPlaceholder')}
            cancelText={t('common:actions.cancel')}
            onSearch={id => setQuery(old => ({ ...old, id }))}
          />
        ),
        renderRight: (
          <SvgIcon
            name="date"
            size={20}
            label={DATES[language]}
            onPress={() => setChoosesDays(true)}
          />
        ),
      }}
    >
      <PullRefreshList
        ref={list}
        api={getWithdrawalOrderPage}
        params={query}
        emptyText={t('withdrawList.emptyText')}
        contentContainerStyle={{ padding: 16, gap: 16 }}
        renderItem={order => <WithdrawListItem item={order} dictList={dict} />}
      />
      <Calendar
        show={choosesDays}
        type="range"
        format="YYYY-MM-DD"
        onClose={() => setChoosesDays(false)}
        onConfirm={days => {
          const [start, end] = days ?? [];
          setQuery(({ id }) => ({
            id,
            startTime: start && `${start} 00:00:00`,
            endTime: end && `${end} 23:59:59`,
          }));
          setChoosesDays(false);
        }}
      />
    </SafeAreaViewPage>
  );
}
