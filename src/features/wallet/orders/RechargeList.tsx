import { useState } from 'react';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { RecordPage } from '@/media/lists/RecordPage';
import { formatDate } from '@/ui/calendar/dates';
import { getRechargeOrderPage } from '../api';
import { useRowReload } from '@/media/lists/use-row-reload';
import { useOrderActions } from './use-order-actions';
import { WithdrawListItem } from './WithdrawListItem';

type Filters = { id: string; startTime?: string; endTime?: string };

const DAY_FORMAT = 'YYYY-MM-DD';

/** All purchase orders, with a search by id and a date filter. */
export function RechargeList() {
  const { t } = useTranslation('payment');
  const { dict, failed } = useSystemDict('RECHARGE_STATUS');
  const { list, reload } = useRowReload(getRechargeOrderPage);
  const [filters, setFilters] = useState<Filters>({ id: '' });
  const actions = useOrderActions(reload);
  return (
    <RecordPage
      searchPlaceholder={t('rechargeList.searchPlaceholder')}
      cancelText={t('rechargeList.cancel')}
      onSearch={id => setFilters(old => ({ ...old, id }))}
      onDays={(start, end) =>
        setFilters(({ id }) => ({
          id,
          startTime: start && formatDate(start, DAY_FORMAT),
          endTime: end && formatDate(end, DAY_FORMAT),
        }))
      }
    >
      <PullRefreshList
        ref={list}
        api={getRechargeOrderPage}
        params={filters}
        emptyText={t('rechargeList.emptyText')}
        contentContainerStyle={{ padding: 16, gap: 16 }}
        requests={[failed]}
        renderItem={order => <WithdrawListItem item={order} dictList={dict} {...actions} />}
      />
    </RecordPage>
  );
}
