/** @jest-environment node */
import type { PageResult } from '@/core/request/pages';
import type { QelTransfer } from '@/features/transfer/api';
import { startPlatform, type Platform } from '../server';

const READER = '13800138000';
const OTHER = '13900139000';

const WAITS = 0;
const CONFIRMED = 4;

let platform: Platform;
// Starts afresh for each test, because a moved clock and open transfers would otherwise carry
// over.
beforeEach(async () => {
  platform = await startPlatform({ port: 0, friendly: true });
});
afterEach(() => platform.close());

test('somebody friendly accepts a transfer within a minute, but never for who is there', async () => {
  const { actAs, sendTransfer, setTime } = platform.control;
  const sent = sendTransfer(READER, 5, OTHER);
  const received = sendTransfer(OTHER, 5, READER);
  const statusOf = async (id: string) => {
    // Reads as READER, who is a party to both transfers, so one query can find either of them by
    // id.
    const query = { current: 1, size: 50 };
    const { data } = await actAs(READER, 'POST', '/user/qel/transfer/page', query);
    return (data as PageResult<QelTransfer>).records.find(record => record.id === id)?.status;
  };
  expect(await statusOf(sent)).toBe(WAITS);
  // Goes well past the 30 seconds that an answer takes. With less than that, the sent transfer
  // would still wait.
  setTime(Date.now() + 60_000);
  expect(await statusOf(sent)).toBe(CONFIRMED);
  // Here the receiver is READER, who counts as present because actAs starts a session, so the
  // transfer stays unanswered.
  expect(await statusOf(received)).toBe(WAITS);
});
