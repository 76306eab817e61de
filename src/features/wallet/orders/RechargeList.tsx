import { useRef, useState } from 'react';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList, type PullRefreshListHandle } from '@/media/lists/PullRefreshList';
import { Calendar } from '@/ui/calendar/Calendar';
import { SvgIcon } from '@/ui/icons/SvgIcon';
import { SafeAreaViewPage } from '@/ui/page/SafeAreaViewPage';
import { SlidingSearchBar } from '@/ui/search/SlidingSearchBar';
import { getRechargeOrderPage, type RechargeOrderRecord } from '../api';
import { useOrderActions } from './use-order-actions';
import { WithdrawListItem } from './WithdrawListItem';

type Filters = { id: string; startTime?: string; endTime?: string };

const DATES = { zh: '选择日期', en: 'Choose dates' } as const;

/** Every order of QEL, by its id and by the days. */
export function RechargeList() {
  const { t, language } = useTranslation('payment');
  const { dict } = useSystemDict('RECHARGE_STATUS');
  const list = useRef<PullRefreshListHandle<RechargeOrderRecord>>(null);
  const [filters, setFilters] = useState<Filters>({ id: '' });
  const [choosesDays, setChoosesDays] = useState(false);
  const actions = useOrderActions(order => list.current?.updateItem(order));
  return (
    <SafeAreaViewPage
      showTopBgImg
      topNavBarProps={{
        align: 'left',
        children: (
          <SlidingSearchBar
            placeholder={t('rechargeList.searchPlaceholder')}
            cancelText={t('rechargeList.cancel')}
            onSearch={id => setFilters(old => ({ ...old, id }))}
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
        api={getRechargeOrderPage}
        params={filters}
        emptyText={t('rechargeList.emptyText')}
        contentContainerStyle={{ padding: 16, gap: 16 }}
        renderItem={order => <WithdrawListItem item={order} dictList={dict} {...actions} />}
      />
      <Calendar
        show={choosesDays}
        type="range"
        format="YYYY-MM-DD"
        onClose={() => setChoosesDays(false)}
        onConfirm={days => {
          const [startTime = '', endTime = ''] = days ?? [];
          setFilters(old => ({ ...old, startTime, endTime }));
          setChoosesDays(false);
        }}
      />
    </SafeAreaViewPage>
  );
}
