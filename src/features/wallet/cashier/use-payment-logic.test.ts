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

let asked: ((outcome: Outcome) => void)[];
let setForeground: (foreground: boolean) => void;
let told: string[];

beforeEach(() => {
  PaymentMessageBox.register({ show() {}, hide() {} });
  jest.useFakeTimers();
  asked = [];
  told = [];
  mockLogin = { token: 'token' };
  jest.mocked(queryOrderInfo).mockImplementation(() => new Promise(give => asked.push(give)));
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
      onSuccess: () => told.push('paid'),
      onFailed: () => told.push('failed'),
    }),
  );

type Cashier = ReturnType<typeof open>;

/** What the user sees, and how often the platform was asked. */
const seen = ({ result: { current } }: Cashier) => {
  const view = current.result ?? (current.pageLoading ? 'waiting' : 'nothing');
  return `${current.popupVisible ? 'password' : view} ${asked.length}`;
};

/** A letter answers the last question with an order that stands so; a number lets milliseconds pass. */
const play = async (cashier: Cashier, step: string | number) => {
  const answer = (outcome: unknown) => asked.at(-1)?.(outcome as Outcome);
  const acts: Readonly<Record<string, () => unknown>> = {
    fails: () => answer([{ msg: 'busy' }, undefined]),
    'without an order': () => answer([null, { code: 200 }]),
    confirmed: () => cashier.result.current.follow(),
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

const cases: Record<string, { steps: [step: string | number, seen: string][]; told?: string[] }> = {
  'a payment is followed until it is through': {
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
    told: ['paid'],
  },
  'nor does the first question after the password say that a payment has failed': {
    steps: [
      ['W', 'password 1'],
      ['confirmed', 'waiting 2'],
      ['fails', 'failed 2'],
      [2000, 'failed 3'],
      ['S', 'success 3'],
    ],
    told: ['failed', 'paid'],
  },
  'a failed question on the way is asked again': {
    steps: [
      ['P', 'waiting 1'],
      [2000, 'waiting 2'],
      ['fails', 'failed 2'],
      [2000, 'failed 3'],
      ['P', 'waiting 3'],
    ],
    told: ['failed'],
  },
  'whoever comes back to the app need not wait, and is asked for once': {
    steps: [
      ['P', 'waiting 1'],
      [1500, 'waiting 1'],
      ['comes back', 'waiting 2'],
      ['P', 'waiting 2'],
      [1999, 'waiting 2'],
      [1, 'waiting 3'],
    ],
  },
  'nobody asks without a login': {
    steps: [
      ['P', 'waiting 1'],
      [2000, 'waiting 2'],
      ['login ends', 'waiting 2'],
      ['fails', 'failed 2'],
      ['comes back', 'failed 2'],
      [10_000, 'failed 2'],
    ],
    told: ['failed'],
  },
  'a refused payment of an order that was paid before': {
    steps: [
      ['W', 'password 1'],
      ['refused', 'password 2'],
      ['W', 'password 2'],
      ['refused', 'password 3'],
      ['S', 'success 3'],
    ],
    told: ['paid'],
  },
  'an order that was refunded': { steps: [['RP', 'failed 1']], told: ['failed'] },
  'an order that stands as the app does not know': { steps: [['X', 'failed 1']], told: ['failed'] },
  'an answer without an order': { steps: [['without an order', 'nothing 1']] },
  'an answer to a cashier that has closed': {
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

test.each(Object.entries(cases))('%s', async (_, { steps, told: expected = [] }) => {
  const cashier = open();
  for (const [step, view] of steps) {
    await play(cashier, step);
    expect([step, seen(cashier)]).toEqual([step, view]);
  }
  expect(told).toEqual(expected);
});
