import type { ReactElement } from 'react';
import { PullRefreshList } from '@/media/lists/PullRefreshList';
import { getReceiveTransferRecords, getSendTransferRecords, wholesalerTransferPage } from '../api';
import { TransferRecordItem, WholesalerTransferRecordItem } from './RecordCard';
import { INSTITUTIONAL, STATUS } from './TransferStatus';

export type Filters = { status?: number; search: string; startTime?: number; endTime?: number };

type ListProps = {
  filters: Filters;
  emptyText: string;
  contentContainerStyle: { padding: number; gap: number };
};

type RecordList = {
  List: (props: ListProps) => ReactElement;
  emptyText: 'emptyTransfer' | 'emptyReceived';
  /** Statuses that can be chosen, by the keys of their texts; the others show under "all". */
  chips: readonly (readonly [
    text: `status.${string}` | `wholesalerStatus.${string}`,
    value: number,
  ])[];
};

const PERSONAL_CHIPS = [
  ['status.pending', STATUS.waits],
  ['status.waitingConfirm', STATUS.waitsForSender],
  ['status.tradeSuccess', STATUS.done],
  ['status.rejected', STATUS.refused],
] as const;

const INSTITUTIONAL_CHIPS = INSTITUTIONAL.slice(0, 6).map(
  ([text], value) => [`wholesalerStatus.${text}`, value] as const,
);

/** Personal transfers are looked for by one field of the query, those of institutions by another. */
const personal = ({ search, ...filters }: Filters) => ({
  ...filters,
  transferId: search,
  id: '' as const,
});

/** Where the lists of transfers differ. */
export const RECORD_LISTS = {
  sent: {
    List: ({ filters, ...list }) => (
      <PullRefreshList
        {...list}
        api={getSendTransferRecords}
        params={personal(filters)}
        renderItem={item => <TransferRecordItem item={item} />}
      />
    ),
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
        params={personal(filters)}
        renderItem={item => <TransferRecordItem type="received" item={item} />}
      />
    ),
    emptyText: 'emptyReceived',
    chips: PERSONAL_CHIPS,
  },
} as const satisfies Record<string, RecordList>;
