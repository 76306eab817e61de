/** @jest-environment node */
import type { PageResult } from '@/core/request/pages';
import type { QelTransfer } from '@/features/transfer/api';
import { startPlatform, type Platform } from '../server';

const USER = '13800138000';
const OTHER = '13900139000';

const PENDING = 0;
const CONFIRMED = 4;

let platform: Platform;
// Every test gets a platform of its own, so transfers and sessions from one test can't affect
// another.
beforeEach(async () => {
  platform = await startPlatform({ port: 0, autoReply: true });
});
afterEach(() => platform.close());

test('a transfer is accepted automatically within a minute, unless the receiver is logged in', async () => {
  const { actAs, sendTransfer, setTime } = platform.control;
  const sent = sendTransfer(USER, 5, OTHER);
  const received = sendTransfer(OTHER, 5, USER);
  const statusOf = async (id: string) => {
    // Both transfers fit on one page of 50. An id that is not on it gives undefined, which fails
    // the comparison below.
    const query = { current: 1, size: 50 };
    const { data } = await actAs(USER, 'POST', '/user/qel/transfer/page', query);
    return (data as PageResult<QelTransfer>).records.find(record => record.id === id)?.status;
  };
  expect(await statusOf(sent)).toBe(PENDING);
  // Sixty seconds is twice the reply delay of 30 seconds, so a reply scheduled after the sends is
  // due by now.
  setTime(Date.now() + 60_000);
  expect(await statusOf(sent)).toBe(CONFIRMED);
  // USER receives this one and has had a session since the first actAs call, so nobody may accept
  // it for them.
  expect(await statusOf(received)).toBe(PENDING);
});
