import { act, renderHook } from '@testing-library/react-native';
import type { TradePreferences } from '@/core/api/user';
import { useTradePreferences } from './use-trade-preferences';

let mockIsSameLogin = true;
jest.mock('@/core/stores/session', () => ({ createLoginCheck: () => () => mockIsSameLogin }));
jest.mock('@/core/stores/settings', () => ({
  useUserSettings: jest.requireActual('zustand').create((set: (change: object) => void) => ({
    tradeSettings: { orderType: 1, orderTimeout: 1 },
    loadTradeSettings: async () => true,
    updateTradeSettings: (tradeSettings: object) => set({ tradeSettings }),
  })),
}));
jest.mock('@/localisation/i18n', () => ({
  useTranslation: () => ({ t: (key: string) => key }),
}));

jest.mock('@/core/overlays/use-toast', () => {
  const show = () => {};
  return { useToast: () => ({ ToastSuccess: show, showLoading: show, hideLoading: show }) };
});

type Request = { sent: TradePreferences; respond: (result: unknown) => void };

const mockRequests: Request[] = [];
jest.mock('../api', () => ({
  saveOrderPreference: (sent: TradePreferences) =>
    new Promise(respond => mockRequests.push({ sent, respond })),
}));

test('a change applies once it is saved; another one meanwhile is ignored', async () => {
  const { result } = renderHook(useTradePreferences);
  const change = (chosen: Partial<TradePreferences>) =>
    act(async () => void result.current.change(chosen));
  const respond = (response: unknown) => act(async () => mockRequests.at(-1)?.respond(response));

  await change({ orderType: 2 });
  await change({ orderTimeout: 8 });
  expect(mockRequests).toHaveLength(1);
  expect(result.current.preferences.orderType).toBe(1);
  await respond([null, true]);
  expect(result.current.preferences).toEqual({ orderType: 2, orderTimeout: 1 });

  await change({ orderTimeout: 8 });
  expect(mockRequests.at(-1)?.sent).toEqual({ orderType: 2, orderTimeout: 8 });
  await respond([{ msg: 'refused' }, undefined]);
  expect(result.current.preferences.orderTimeout).toBe(1);

  await change({ orderTimeout: 8 });
  mockIsSameLogin = false;
  await respond([null, true]);
  expect(result.current.preferences.orderTimeout).toBe(1);
});
