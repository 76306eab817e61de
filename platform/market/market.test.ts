/** @jest-environment node */
import type { TradeOrder } from '@/features/trading/api';
import type { UserAssetRecord } from '@/features/wallet/api';
import { startPlatform, type Platform } from '../server';

const USER = '13800138000';
const PAIR = 'ZHIX/QEL';

let platform: Platform;
beforeEach(async () => {
  platform = await startPlatform({ port: 0 });
  // Trading hours, expiry and the permitted price range depend on the time and price, so both are
  // set before each test.
  platform.control.setTime('2026-05-01 10:00:00');
  platform.control.setPrice(PAIR, 12);
});
afterEach(() => platform.close());

const post = (path: string, body: object) => platform.control.actAs(USER, 'POST', path, body);

const get = async <Data>(path: string) =>
  (await platform.control.actAs(USER, 'GET', path)).data as Data;

/**
 * The default request id is the same for all calls, so a second call within a test repeats the
 * first request. A test that needs two orders has to pass another id.
 */
const place = (order: object, uniqueRequestId = 'one') =>
  post('/order/createOrder', {
    uniqueRequestId,
    currencyPair: PAIR,
    direction: 0,
    orderType: 1,
    ...order,
  });

/**
 * An asset that is missing from the list counts as 0.
 */
const available = async (code = 'QEL') =>
  (await get<UserAssetRecord[]>('/user-assets/list')).find(({ assetCode }) => assetCode === code)
    ?.canTradingAmount ?? 0;

const read = (id: unknown) => get<TradeOrder>(`/order/detail/${String(id)}`);

test('a repeated request creates one order, which stays open until it expires and then releases its reserve', async () => {
  const before = await available();
  const first = await place({ quantity: 2, price: 11 });
  expect(await place({ quantity: 2, price: 11 })).toEqual(first);
  // The order reserves 2 × 11 = 22 QEL; a second order from the repeated request would have made
  // it 44. Its limit of 11 is below the price of 12, so nothing is filled.
  expect(await available()).toBeCloseTo(before - 22);
  expect(await read(first.data)).toMatchObject({ status: 5, filledAmount: 0 });

  // One day and one second after the order was placed, it reads as expired and the 22 QEL are
  // available again. Cancelling it is then refused, because it is no longer open.
  platform.control.setTime('2026-05-02 10:00:01');
  expect(await read(first.data)).toMatchObject({ status: 7 });
  expect(await available()).toBeCloseTo(before);
  expect(await post('/order/cancelOrder', { orderId: first.data })).toMatchObject({ code: 4004 });
});

test('a large order is filled in several steps, and counts in the volume of the day', async () => {
  const day = () => get<{ volume24h: number }>(`/market/getMarket24h?currencyPair=${PAIR}`);
  const { volume24h } = await day();
  // The limit of 13 is above the price of 12, so filling starts at once, at 12 and not at the
  // limit. The first read must find the order partly filled.
  const { data: id } = await place({ quantity: 400, price: 13 });
  const partly = await read(id);
  expect(partly).toMatchObject({ status: 3, avgPrice: 12 });
  expect((await day()).volume24h).toBeGreaterThan(volume24h + 200);

  platform.control.setTime('2026-05-01 10:01:00');
  // After a minute the rest is filled too, and 400 × 12 = 4800 confirms that the whole order was
  // dealt at the market price.
  expect(await read(id)).toMatchObject({ status: 4, filledAmount: 400, dealAmount: 4800 });
});

// Each row holds a name, an order, the trading hours and the expected code. The time is 10:00, so
// hours of 12 to 18 are closed, while 9 to 18 lets the other rows reach the check they are about.
// The prices 9.999 and 15.001 lie just outside the range around 12.
test.each([
  ['outside the trading hours', { quantity: 1, price: 12 }, [12, 18], 4001],
  ['below the price range', { quantity: 1, price: 9.999 }, [9, 18], 4002],
  ['above the price range', { quantity: 1, price: 15.001 }, [9, 18], 4002],
  ['that exceeds the balance', { quantity: 1_000_000, price: 12 }, [9, 18], 4003],
  ['with a quantity of 0', { quantity: 0, price: 12 }, [9, 18], 400],
] as const)('an order %s is refused', async (_, order, [open, close], code) => {
  platform.control.setTradingHours(open, close);
  const before = await available();
  expect(await place(order)).toMatchObject({ code });
  // Compared exactly, because a refused order must not reserve even a small amount.
  expect(await available()).toBe(before);
});
