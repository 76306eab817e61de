import { useState } from 'react';
import { useRefreshReceiver } from '@/core/events';
import { useSystemDict } from '@/core/hooks/use-system-dict';
import { useRowReload } from '@/media/lists/use-row-reload';
import { useTranslation } from '@/localisation/i18n';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { RecordPage } from '@/media/lists/RecordPage';
import { formatDate } from '@/ui/calendar/dates';
import { getWithdrawalOrderPage } from '../api';
import { WithdrawListItem } from './WithdrawListItem';

type Query = { id: string; startTime?: string; endTime?: string };

/** All withdrawals, with a search by id and a date filter. */
export function WithdrawList() {
  const { t } = useTranslation('payment');
  const { dict, failed } = useSystemDict('WITHDRAW_AUDIT_STATUS');
  const { list, reload } = useRowReload(getWithdrawalOrderPage);
  const [query, setQuery] = useState<Query>({ id: '' });
  useRefreshReceiver('WITHDRAW_LIST_REFRESH_ITEM', ({ id }) => void reload(id));
  return (
    <RecordPage
      searchPlaceholder={t('withdrawList.searchPlaceholder')}
      cancelText={t('common:actions.cancel')}
      onSearch={id => setQuery(old => ({ ...old, id }))}
      onDays={(start, end) =>
        setQuery(({ id }) => ({
          id,
          startTime: start && formatDate(start, 'YYYY-MM-DD 00:00:00'),
          endTime: end && formatDate(end, 'YYYY-MM-DD 23:59:59'),
        }))
      }
    >
      <PullRefreshList
        ref={list}
        api={getWithdrawalOrderPage}
        params={query}
        emptyText={t('withdrawList.emptyText')}
        contentContainerStyle={{ padding: 16, gap: 16 }}
        requests={[failed]}
        renderItem={order => <WithdrawListItem item={order} dictList={dict} />}
      />
    </RecordPage>
  );
}
