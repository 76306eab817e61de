import { act, renderHook } from '@testing-library/react-native';
import type { TradePreferences } from '@/core/api/user';
import { useTradePreferences } from './use-trade-preferences';

let mockIsSameLogin = true;
jest.mock('@/core/stores/session', () => ({ holdLogin: () => () => mockIsSameLogin }));
jest.mock('@/core/stores/settings', () => ({
  useUserSettings: jest.requireActual('zustand').create((set: (change: object) => void) => ({
    tradeSettings: { orderType: 1, orderTimeout: 1 },
    updateTradeSettings: (tradeSettings: object) => set({ tradeSettings }),
  })),
}));
jest.mock('@/localisation/i18n', () => ({
  useTranslation: () => ({ t: (key: string) => key }),
}));

jest.mock('@/core/overlays/use-toast', () => {
  const say = () => {};
  return { useToast: () => ({ ToastSuccess: say, showLoading: say, hideLoading: say }) };
});

type Saved = { sent: TradePreferences; answer: (outcome: unknown) => void };

const mockSaved: Saved[] = [];
jest.mock('../api', () => ({
  saveOrderPreference: (sent: TradePreferences) =>
    new Promise(answer => mockSaved.push({ sent, answer })),
}));

test('a change waits for no other one, and counts once the server has taken it', async () => {
  const { result } = renderHook(useTradePreferences);
  const change = (chosen: Partial<TradePreferences>) =>
    act(async () => void result.current.change(chosen));
  const answer = (outcome: unknown) => act(async () => mockSaved.at(-1)?.answer(outcome));

  await change({ orderType: 2 });
  await change({ orderTimeout: 8 });
  expect(mockSaved).toHaveLength(1);
  expect(result.current.preferences.orderType).toBe(1);
  await answer([null, true]);
  expect(result.current.preferences).toEqual({ orderType: 2, orderTimeout: 1 });

  await change({ orderTimeout: 8 });
  expect(mockSaved.at(-1)?.sent).toEqual({ orderType: 2, orderTimeout: 8 });
  await answer([{ msg: 'refused' }, undefined]);
  expect(result.current.preferences.orderTimeout).toBe(1);

  await change({ orderTimeout: 8 });
  mockIsSameLogin = false;
  await answer([null, true]);
  expect(result.current.preferences.orderTimeout).toBe(1);
});
