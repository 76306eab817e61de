import { store } from '@/device/store';
import { compensateAppleOrder, createAppleOrder, updateAppleOrder } from '../api';
import { buy, recover, report } from './purchases';

const mockKept = new Map<string, unknown>();
jest.mock('@/core/storage', () => ({
  Storage: {
    get: async (key: string) => mockKept.get(key),
    set: async (key: string, value: unknown) => void mockKept.set(key, value),
    remove: async (key: string) => void mockKept.delete(key),
  },
}));
jest.mock('@/device/store', () => ({
  store: {
    connect: async () => true,
    purchase: jest.fn(),
    finish: jest.fn(),
    unfinished: jest.fn(),
  },
}));
jest.mock('../api', () => ({
  createAppleOrder: jest.fn(),
  updateAppleOrder: jest.fn(),
  compensateAppleOrder: jest.fn(),
}));

const PRODUCT = 'com.brellonix.app.qel_6';
const paid = (id: string) => ({ id, productId: PRODUCT, date: 1, raw: null });
const yes = () => true;

test('a payment whose report got no answer stays with its order when the product is bought again', async () => {
  const reported: string[] = [];
  const lost = [{ msg: 'no answer' }, undefined] as const;
  const taken = [null, true] as const;
  let isLost = true;
  let orders = 0;
  jest.mocked(createAppleOrder).mockImplementation(async () => [null, `N${++orders}`]);
  jest.mocked(updateAppleOrder).mockImplementation(async (orderNo, transaction) => {
    reported.push(`${transaction} for ${orderNo}`);
    return (isLost ? lost : taken) as never;
  });
  jest.mocked(compensateAppleOrder).mockResolvedValue(lost as never);

  await buy(PRODUCT, yes);
  expect(await report(paid('first'), false)).toEqual({ done: false, reason: 'no answer' });
  await buy(PRODUCT, yes);
  isLost = false;
  await report(paid('second'), false);
  jest.mocked(store.unfinished).mockResolvedValue([paid('first'), paid('second')]);
  expect((await recover()).map(({ id }) => id)).toEqual(['first', 'second']);

  expect(reported).toEqual(['first for N1', 'second for N2', 'first for N1']);
  expect(mockKept.size).toBe(0);
});

test('the store is not opened for somebody who has left', async () => {
  jest.mocked(store.purchase).mockClear();
  await buy(PRODUCT, () => false);
  expect(store.purchase).not.toHaveBeenCalled();
});
