import { store } from '@/device/store';
import { compensateAppleOrder, createAppleOrder, updateAppleOrder } from '../api';
import { buy, recover, report } from './purchases';

const mockStorage = new Map<string, unknown>();
jest.mock('@/core/storage', () => ({
  Storage: {
    get: async (key: string) => mockStorage.get(key),
    set: async (key: string, value: unknown) => void mockStorage.set(key, value),
    remove: async (key: string) => void mockStorage.delete(key),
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

let mockAccount: string;
jest.mock('./store-account', () => ({ storeAccount: () => mockAccount }));

const PRODUCT = 'com.brellonix.app.qel_6';
const paid = (id: string, account?: string) => ({
  id,
  account,
  productId: PRODUCT,
  date: 1,
  raw: null,
});
const isWanted = () => true;

type Outcome = Awaited<ReturnType<typeof compensateAppleOrder>>;
const ACCEPTED: Outcome = [null, true];
const LOST: Outcome = [{ message: 'Network Error' }, undefined];
const REFUSED: Outcome = [{ code: 500, msg: 'busy' }, undefined];

let reported: string[];
let outcome: Outcome;

beforeEach(() => {
  let orders = 0;
  mockAccount = 'ada';
  mockStorage.clear();
  reported = [];
  jest.mocked(createAppleOrder).mockImplementation(async () => [null, `N${++orders}`]);
  jest.mocked(updateAppleOrder).mockImplementation(async (orderNo, transaction) => {
    reported.push(`${transaction} for ${orderNo}`);
    return outcome;
  });
  jest.mocked(compensateAppleOrder).mockImplementation(async () => outcome);
});

test.each([
  ['without a response keeps its order', LOST, 'a1', 'a1 for N1', 'a1 for N1'],
  ['that was refused gets a new order', REFUSED, 'b1', 'b1 for N1', 'b1 for N3'],
])('a payment %s when the product is bought again', async (_, first, id, before, after) => {
  outcome = first;
  await buy(PRODUCT, isWanted);
  expect(await report(paid(id), false)).toMatchObject({ done: false });
  await buy(PRODUCT, isWanted);
  outcome = ACCEPTED;
  await report(paid(`${id} again`), false);
  jest.mocked(store.unfinished).mockResolvedValue([paid(id)]);
  expect((await recover()).recovered).toHaveLength(1);

  expect(reported).toEqual([before, `${id} again for N2`, after]);
  expect(mockStorage.size).toBe(0);
});

test('a credited payment that the store could not finish is finished later, but not credited again', async () => {
  outcome = ACCEPTED;
  await buy(PRODUCT, isWanted);
  jest.mocked(store.finish).mockRejectedValueOnce(new Error()).mockRejectedValueOnce(new Error());
  expect(await report(paid('f1'), false)).toMatchObject({ done: true });
  jest.mocked(store.unfinished).mockResolvedValue([paid('f1')]);
  expect(await recover()).toMatchObject({ isWaiting: true });
  expect(await recover()).toMatchObject({ isWaiting: false });
  expect(reported).toEqual(['f1 for N1']);
  expect(mockStorage.size).toBe(0);
});

test('a credited payment that the store finishes under the next login is not reported to that user', async () => {
  outcome = ACCEPTED;
  await buy(PRODUCT, isWanted);
  jest.mocked(store.finish).mockRejectedValueOnce(new Error());
  await report(paid('g1'), false);
  jest.mocked(store.unfinished).mockResolvedValue([paid('g1')]);
  mockAccount = 'ben';
  expect(await recover()).toEqual({ recovered: [], isWaiting: false });
});

test('simultaneous payments get separate orders', async () => {
  outcome = ACCEPTED;
  await buy(PRODUCT, isWanted);
  await Promise.all(['c1', 'c2', 'c1'].map(id => report(paid(id), true)));
  expect(reported).toEqual(['c1 for N1', 'c2 for N2']);
});

test.each([
  ['the store names the account', 'ada'],
  ['only the stored order names it', undefined],
])('a payment is credited only to the account that made it: %s', async (_, account) => {
  const id = `d${account}`;
  outcome = ACCEPTED;
  jest.mocked(store.unfinished).mockResolvedValue([paid(id, account)]);
  await buy(PRODUCT, isWanted);
  mockAccount = 'ben';
  expect(await recover()).toEqual({ recovered: [], isWaiting: false });
  await buy(PRODUCT, isWanted);
  await report(paid(`${id} of ben`, 'ben'), false);
  mockAccount = 'ada';
  expect((await recover()).recovered).toHaveLength(1);
  expect(reported).toEqual([`${id} of ben for N2`, `${id} for N1`]);
});

test('the payment sheet does not open after the user has left', async () => {
  jest.mocked(store.purchase).mockClear();
  await buy(PRODUCT, () => false);
  expect(store.purchase).not.toHaveBeenCalled();
});
