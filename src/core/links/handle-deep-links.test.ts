import { handleDeepLinks } from './handle-deep-links';

jest.mock('@/core/settings', () => ({ settings: require('../../../settings.json') }));

let mockToken = '';
jest.mock('@/core/stores/session', () => ({
  useUserInfo: { getState: () => ({ token: mockToken }) },
}));

let mockRoute = 'Welcome';
let mockMoved = () => {};
const mockOpened: unknown[] = [];
jest.mock('@/core/navigation/ref', () => ({
  navigationRef: {
    isReady: () => true,
    getRootState: () => ({ routes: [{ name: mockRoute }] }),
    addListener: (_: string, listener: () => void) => {
      mockMoved = listener;
      return () => {};
    },
    dispatch: (action: unknown) => mockOpened.push(action),
  },
  toRoute: (name: string) => name,
}));

let mockInitial: string | null = 'brellonix://openApp/markets';
let mockReceive = (_: string) => {};
jest.mock('@/device/links', () => ({
  links: {
    initial: async () => mockInitial,
    forget: () => {
      mockInitial = null;
    },
    subscribe: (listener: (address: string) => void) => {
      mockReceive = listener;
      return () => {};
    },
  },
}));

const moveTo = async (route: string) => {
  mockRoute = route;
  mockMoved();
  await new Promise(resolve => setTimeout(resolve));
  return mockOpened.splice(0);
};

test('the latest link is opened after the login, once the main screen is open', async () => {
  handleDeepLinks();
  expect(await moveTo('Welcome')).toEqual([]);
  expect(await moveTo('CodeLogin')).toEqual([]);
  mockReceive('brellonix://openApp?type=faq&id=1');
  // the token is set half a second before the login screens close
  mockToken = 'token';
  expect(await moveTo('CodeLogin')).toEqual([]);
  expect(await moveTo('Preference')).toEqual([]);
  expect(await moveTo('Tabbar')).toEqual(['FaqArticleDetail']);
  expect(await moveTo('Tabbar')).toEqual([]);
});

test('a hot update that restarts the app does not open the last link again', async () => {
  mockToken = 'token';
  mockInitial = 'brellonix://openApp/markets';
  handleDeepLinks();
  expect(await moveTo('Tabbar')).toEqual(['Tabbar']);
  handleDeepLinks();
  expect(await moveTo('Tabbar')).toEqual([]);
});
