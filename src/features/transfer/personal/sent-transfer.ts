import type { Quiet } from '@/core/request/carry-out';
import type { ApiResult, RequestFailure } from '@/core/request/result';
import {
  getApplyTransferInfo,
  getSendTransferRecords,
  TRANSFER_STATUS,
  type QelTransfer,
} from '../api';

export type SentTransfer = {
  transfer?: QelTransfer;
  vouchers: string[];
  /** Error of loading the vouchers. */
  vouchersError?: RequestFailure | null;
};

export const findSentTransfer = async (
  id: string,
  quiet?: Quiet,
): Promise<ApiResult<QelTransfer | undefined>> => {
  const query = { current: 1, size: 10, transferId: id, id: '' } as const;
  const [failure, page] = await getSendTransferRecords(query, quiet);
  return failure ? [failure, undefined] : [null, page?.records?.[0]];
};

/** Loads a transfer, with its vouchers if the sender must check them. */
export const readSentTransfer = async (id: string): Promise<ApiResult<SentTransfer>> => {
  const [failure, transfer] = await findSentTransfer(id);
  if (failure) return [failure, undefined];
  const [vouchersError, info] =
    transfer?.status === TRANSFER_STATUS.awaitsSender ? await getApplyTransferInfo(id) : [];
  return [null, { transfer, vouchers: info?.paymentVoucherPaths ?? [], vouchersError }];
};
