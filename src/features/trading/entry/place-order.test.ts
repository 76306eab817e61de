import type { ApiResult } from '@/core/request/result';
import { createOrder, getOrderListByPage, type CreateOrderRequest } from '../api';
import { createPlacer } from './place-order';

jest.mock('@/core/request/request', () => ({ request: { tellFailure: () => {} } }));
jest.mock('../api', () => ({ createOrder: jest.fn(), getOrderListByPage: jest.fn() }));

const LOST = [{ message: 'Network Error' }, undefined] as ApiResult<never>;
const REFUSED = [{ code: 4003, msg: '可用数量不足' }, undefined] as ApiResult<never>;

const order = (uniqueRequestId: string, quantity = 2): CreateOrderRequest => ({
  uniqueRequestId,
  currencyPair: 'ZHIX/QEL',
  direction: 0,
  orderType: 1,
  quantity,
  price: 12,
});
const SESSION = { serverTimeMs: 0, sampledAt: 0, limits: {} as never };

test.each<[string, ApiResult<never>, CreateOrderRequest, string[]]>([
  ['an order that may stand already keeps its id', LOST, order('b'), ['a', 'a']],
  ['another order has its own', LOST, order('b', 3), ['a', 'b']],
  ['so has one after a refusal', REFUSED, order('b'), ['a', 'b']],
])('%s', async (_, answer, next, ids) => {
  jest.mocked(createOrder).mockReset().mockResolvedValue(answer);
  jest.mocked(getOrderListByPage).mockResolvedValue(LOST);
  const place = createPlacer();
  await place(order('a'), SESSION);
  await place(next, SESSION);
  expect(
    jest.mocked(createOrder).mock.calls.map(([{ uniqueRequestId }]) => uniqueRequestId),
  ).toEqual(ids);
});
