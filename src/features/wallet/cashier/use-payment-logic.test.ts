import { act, renderHook } from '@testing-library/react-native';
import { subscribeForeground } from '@/device/app-state';
import { queryOrderInfo } from './api';
import { PaymentMessageBox } from './payment-message-box';
import { usePaymentLogic } from './use-payment-logic';

let mockLogin: { token?: string };
jest.mock('@/core/stores/session', () => ({ useUserInfo: { getState: () => mockLogin } }));
jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null, setItem() {} } }));
jest.mock('@/core/request/carry-out', () => ({ QUIET: {} }));
jest.mock('@/device/app-state', () => ({ subscribeForeground: jest.fn() }));
jest.mock('./api', () => ({ queryOrderInfo: jest.fn() }));

type Outcome = Awaited<ReturnType<typeof queryOrderInfo>>;

let queries: ((outcome: Outcome) => void)[];
let setForeground: (foreground: boolean) => void;
let callbacks: string[];

beforeEach(() => {
  PaymentMessageBox.register({ show() {}, hide() {} });
  jest.useFakeTimers();
  queries = [];
  callbacks = [];
  mockLogin = { token: 'token' };
  jest.mocked(queryOrderInfo).mockImplementation(() => new Promise(give => queries.push(give)));
  jest.mocked(subscribeForeground).mockImplementation(listener => {
    setForeground = listener;
    return () => {};
  });
});
afterEach(() => jest.useRealTimers());

const open = () =>
  renderHook(() =>
    usePaymentLogic({
      transactionNo: 'T1',
      varnelOrderNo: 'V1',
      onSuccess: () => callbacks.push('paid'),
      onFailed: () => callbacks.push('failed'),
    }),
  );

type Cashier = ReturnType<typeof open>;

/** What the user sees, followed by the number of queries. */
const viewOf = ({ result: { current } }: Cashier) => {
  const view = current.result ?? (current.pageLoading ? 'waiting' : 'nothing');
  return `${current.popupVisible ? 'password' : view} ${queries.length}`;
};

/** A status code makes the last query return an order with that status. A number advances the time, in milliseconds. */
const play = async (cashier: Cashier, step: string | number) => {
  const answer = (outcome: unknown) => queries.at(-1)?.(outcome as Outcome);
  const acts: Readonly<Record<string, () => unknown>> = {
    fails: () => answer([{ msg: 'busy' }, undefined]),
    'without an order': () => answer([null, { code: 200 }]),
    confirmed: () => cashier.result.current.pollOutcome(),
    refused: () => cashier.result.current.refresh(),
    'comes back': () => setForeground(true),
    'login ends': () => (mockLogin = {}),
    closes: () => cashier.unmount(),
  };
  await act(async () => {
    if (typeof step === 'number') await jest.advanceTimersByTimeAsync(step);
    else if (acts[step]) acts[step]();
    else answer([null, { code: 200, data: { orderStatus: step, amount: 1 } }]);
  });
};

const cases: Record<
  string,
  { steps: [step: string | number, view: string][]; callbacks?: string[] }
> = {
  'a payment is polled until it has succeeded': {
    steps: [
      ['W', 'password 1'],
      [10_000, 'password 1'],
      ['confirmed', 'waiting 2'],
      ['P', 'waiting 2'],
      [1999, 'waiting 2'],
      [1, 'waiting 3'],
      ['P', 'waiting 3'],
      [2000, 'waiting 4'],
      ['S', 'success 4'],
      [10_000, 'success 4'],
    ],
    callbacks: ['paid'],
  },
  'an accepted payment that is listed late is not asked for again': {
    steps: [
      ['W', 'password 1'],
      ['confirmed', 'waiting 2'],
      ['W', 'waiting 2'],
      [2000, 'waiting 3'],
      ['S', 'success 3'],
    ],
    callbacks: ['paid'],
  },
  'polling continues if the first query after the password fails': {
    steps: [
      ['W', 'password 1'],
      ['confirmed', 'waiting 2'],
      ['fails', 'waiting 2'],
      [2000, 'waiting 3'],
      ['S', 'success 3'],
    ],
    callbacks: ['failed', 'paid'],
  },
  'polling continues after a failed query': {
    steps: [
      ['P', 'waiting 1'],
      [2000, 'waiting 2'],
      ['fails', 'waiting 2'],
      [2000, 'waiting 3'],
      ['P', 'waiting 3'],
    ],
    callbacks: ['failed'],
  },
  'returning to the app queries immediately, and only once': {
    steps: [
      ['P', 'waiting 1'],
      [1500, 'waiting 1'],
      ['comes back', 'waiting 2'],
      ['P', 'waiting 2'],
      [1999, 'waiting 2'],
      [1, 'waiting 3'],
    ],
  },
  'polling stops when the login has ended': {
    steps: [
      ['P', 'waiting 1'],
      [2000, 'waiting 2'],
      ['login ends', 'waiting 2'],
      ['fails', 'failed 2'],
      ['comes back', 'failed 2'],
      [10_000, 'failed 2'],
    ],
    callbacks: ['failed'],
  },
  'an order that was already paid shows as paid after a refused payment': {
    steps: [
      ['W', 'password 1'],
      ['refused', 'password 2'],
      ['W', 'password 2'],
      ['refused', 'password 3'],
      ['S', 'success 3'],
    ],
    callbacks: ['paid'],
  },
  'a refunded order shows as failed': { steps: [['RP', 'failed 1']], callbacks: ['failed'] },
  'an order with an unknown status shows as failed': {
    steps: [['X', 'failed 1']],
    callbacks: ['failed'],
  },
  'a response without an order shows nothing': { steps: [['without an order', 'nothing 1']] },
  'responses after closing are dropped': {
    steps: [
      ['P', 'waiting 1'],
      [2000, 'waiting 2'],
      ['closes', 'waiting 2'],
      ['S', 'waiting 2'],
      ['confirmed', 'waiting 2'],
      [10_000, 'waiting 2'],
    ],
  },
};

test.each(Object.entries(cases))('%s', async (_, { steps, callbacks: expected = [] }) => {
  const cashier = open();
  for (const [step, view] of steps) {
    await play(cashier, step);
    expect([step, viewOf(cashier)]).toEqual([step, view]);
  }
  expect(callbacks).toEqual(expected);
});
