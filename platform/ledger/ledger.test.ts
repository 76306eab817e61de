/** @jest-environment node */
import { startPlatform, type Platform } from '../server';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform({ port: 0 });
});
afterEach(() => platform.close());

test('transfers between the libraries of an account are neither income nor expense', async () => {
  const { actAs, credit } = platform.control;
  const sums = async () => (await actAs('', 'POST', '/user/assets/detail/stat/inOut', {})).data;
  const before = (await sums()) as { inAmount: number; outAmount: number };
  const move = { assetCode: 'QEL', amount: 250, direction: 1 };
  expect(await actAs('', 'POST', '/user-assets/trading/transfer-self', move)).toMatchObject({
    code: 200,
  });
  expect(await sums()).toEqual(before);
  // The transfer between libraries has to leave both sums unchanged, while a credit of the same
  // 250, posted by default as a plain transfer, has to raise inAmount by 250. Without this second
  // half, a route that ignored every entry would pass too.
  credit('13800138000', 250);
  expect(await sums()).toEqual({ ...before, inAmount: before.inAmount + 250 });
});
