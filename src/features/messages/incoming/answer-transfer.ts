import { carryOut, type Quiet } from '@/core/request/carry-out';
import {
  confirmTransferReceiver,
  getReceiveTransferRecords,
  TRANSFER_STATUS,
} from '@/features/transfer/api';

type TransferAnswer = Parameters<typeof confirmTransferReceiver>[0];

/** Statuses of a transfer after the recipient has accepted (1) or rejected (2) it. */
const OUTCOMES: Readonly<Record<1 | 2, readonly unknown[]>> = {
  1: [TRANSFER_STATUS.awaitsSender, TRANSFER_STATUS.processing, TRANSFER_STATUS.done],
  2: [TRANSFER_STATUS.rejectedByRecipient],
};

/** Sends the recipient's reply. If the response is lost, the transfer's status shows whether the reply arrived. */
export const answerTransfer = (answer: TransferAnswer) => {
  const { transferOrderId: transferId, confirmStatus } = answer;
  const isAnswered = async (quiet: Quiet) => {
    const query = { current: 1, size: 10, transferId, id: '' } as const;
    const [, page] = await getReceiveTransferRecords(query, quiet);
    return OUTCOMES[confirmStatus].includes(page?.records?.[0]?.status);
  };
  return carryOut(quiet => confirmTransferReceiver(answer, quiet), isAnswered);
};
