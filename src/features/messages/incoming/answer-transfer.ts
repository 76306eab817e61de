import { carryOut, type Quiet } from '@/core/request/carry-out';
import { confirmTransferReceiver, getReceiveTransferRecords } from '@/features/transfer/api';

type TransferAnswer = Parameters<typeof confirmTransferReceiver>[0];

/** Confirmed; the sender may have completed it since. */
const ACCEPTED: readonly unknown[] = [4, 1, 2];
const REFUSED = 5;

/** Sends the recipient's answer; should the server's get lost, the transfer itself tells whether it arrived. */
export const answerTransfer = (answer: TransferAnswer) => {
  const { transferOrderId: transferId, confirmStatus } = answer;
  const isAnswered = async (quiet: Quiet) => {
    const query = { current: 1, size: 10, transferId, id: '' } as const;
    const [, page] = await getReceiveTransferRecords(query, quiet);
    const status = page?.records?.[0]?.status;
    return confirmStatus === 1 ? ACCEPTED.includes(status) : status === REFUSED;
  };
  return carryOut(quiet => confirmTransferReceiver(answer, quiet), isAnswered);
};
