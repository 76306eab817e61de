import { carryOut, type Quiet } from '@/core/request/carry-out';
import { confirmTransferReceiver, getReceiveTransferRecords } from '@/features/transfer/api';

type TransferAnswer = Parameters<typeof confirmTransferReceiver>[0];

/**
 * Statuses of a transfer after the recipient has accepted (1) or rejected (2) it. An accepted one waits for the sender
 * (4), or is already in progress (1) or done (2).
 */
const OUTCOMES: Readonly<Record<1 | 2, readonly unknown[]>> = { 1: [4, 1, 2], 2: [5] };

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
