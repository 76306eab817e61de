import { carryOut, type Quiet } from '@/core/request/carry-out';
import { confirmTransferReceiver, getReceiveTransferRecords } from '@/features/transfer/api';

type TransferAnswer = Parameters<typeof confirmTransferReceiver>[0];

/** By the answer. Once it is confirmed, the sender may have had the last word already. */
const OUTCOMES: Readonly<Record<1 | 2, readonly unknown[]>> = { 1: [4, 1, 2], 2: [5] };

/** Sends the recipient's answer; should the server's get lost, the transfer itself tells whether it arrived. */
export const answerTransfer = (answer: TransferAnswer) => {
  const { transferOrderId: transferId, confirmStatus } = answer;
  const isAnswered = async (quiet: Quiet) => {
    const query = { current: 1, size: 10, transferId, id: '' } as const;
    const [, page] = await getReceiveTransferRecords(query, quiet);
    return OUTCOMES[confirmStatus].includes(page?.records?.[0]?.status);
  };
  return carryOut(quiet => confirmTransferReceiver(answer, quiet), isAnswered);
};
