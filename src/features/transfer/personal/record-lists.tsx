import type { ReactElement } from 'react';
import { useRefreshReceiver } from '@/core/events';
import type { PageQuery } from '@/core/request/pages';
import { useRowReload } from '@/media/lists/use-row-reload';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import {
  getReceiveTransferRecords,
  getSendTransferRecords,
  TRANSFER_STATUS,
  wholesalerTransferPage,
} from '../api';
import { TransferRecordItem, WholesalerTransferRecordItem } from './RecordCard';
import { INSTITUTIONAL } from './TransferStatus';

export type Filters = { status?: number; search: string; startTime?: number; endTime?: number };

type ListProps = {
  filters: Filters;
  emptyText: string;
  contentContainerStyle: { padding: number; gap: number };
};

type RecordList = {
  List: (props: ListProps) => ReactElement;
  emptyText: 'emptyTransfer' | 'emptyReceived';
  /** Status filters with their text keys. Other statuses only appear under "all". */
  chips: readonly (readonly [
    text: `status.${string}` | `wholesalerStatus.${string}`,
    value: number,
  ])[];
};

const PERSONAL_CHIPS = [
  ['status.pending', TRANSFER_STATUS.awaitsRecipient],
  ['status.waitingConfirm', TRANSFER_STATUS.awaitsSender],
  ['status.tradeSuccess', TRANSFER_STATUS.done],
  ['status.rejected', TRANSFER_STATUS.rejectedByRecipient],
] as const;

const INSTITUTIONAL_CHIPS = INSTITUTIONAL.slice(0, 6).map(
  ([text], value) => [`wholesalerStatus.${text}`, value] as const,
);

/** Query for personal transfers, whose endpoints expect the searched id as `transferId`. */
const personalQuery = ({ search, ...filters }: Filters) => ({
  ...filters,
  transferId: search,
  id: '' as const,
});

/** Reloads a transfer after the sender's decision on its own page, whose response may have been lost. */
function SentTransfers({ filters, ...props }: ListProps) {
  const { list, reload } = useRowReload(({ id, ...page }: PageQuery & { id: string }) =>
    getSendTransferRecords({ ...page, transferId: id, id: '' }),
  );
  useRefreshReceiver('SENT_TRANSFER_CHANGED', ({ id }) => void reload(id));
  return (
    <PullRefreshList
      {...props}
      ref={list}
      api={getSendTransferRecords}
      params={personalQuery(filters)}
      renderItem={item => <TransferRecordItem item={item} />}
    />
  );
}

/** Differences between the lists of transfers. */
export const RECORD_LISTS = {
  sent: {
    List: SentTransfers,
    emptyText: 'emptyTransfer',
    chips: PERSONAL_CHIPS,
  },
  wholesaler: {
    List: ({ filters: { search, ...filters }, ...list }) => (
      <PullRefreshList
        {...list}
        api={wholesalerTransferPage}
        params={{ ...filters, id: search, transferId: '' as const }}
        renderItem={item => <WholesalerTransferRecordItem item={item} />}
      />
    ),
    emptyText: 'emptyReceived',
    chips: INSTITUTIONAL_CHIPS,
  },
  personal: {
    List: ({ filters, ...list }) => (
      <PullRefreshList
        {...list}
        api={getReceiveTransferRecords}
        params={personalQuery(filters)}
        renderItem={item => <TransferRecordItem type="received" item={item} />}
      />
    ),
    emptyText: 'emptyReceived',
    chips: PERSONAL_CHIPS,
  },
} as const satisfies Record<string, RecordList>;
