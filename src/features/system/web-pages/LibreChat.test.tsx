import { act, render } from '@testing-library/react-native';
import { links } from '@/device/links';
import type { WebViewProps } from '@/device/types/web-view';
import { LibreChat } from './LibreChat';

const PAGE = 'https://chat.varnel.example';

const mockParams = { uri: `${PAGE}/app#/new`, payload: { token: 'secret', timestamp: 1 } };
const mockSent: string[] = [];
let mockGiven: WebViewProps;

jest.mock('@/core/navigation/navigation', () => ({ useRouteParams: () => mockParams }));
jest.mock('@/device/links', () => ({ links: { open: jest.fn() } }));
jest.mock('@/ui/Loading', () => ({ Loading: () => null }));
jest.mock('@/ui/page/SafeAreaViewPage', () => ({
  SafeAreaViewPage: ({ children }: { children: unknown }) => children,
}));
jest.mock('@/device/WebView', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  const WebView = (given: WebViewProps) => {
    mockGiven = given;
    useImperativeHandle(given.ref, () => ({ send: (text: string) => mockSent.push(text) }));
    return null;
  };
  return { WebView };
});

test('the session is only sent to the chat page, whenever it reports to be ready', () => {
  render(<LibreChat />);
  const data = JSON.stringify({ type: 'LIBRECHAT_READY' });
  const post = (origin: string) => act(() => mockGiven.onMessage?.({ data, origin }));

  post('https://elsewhere.example');
  post(`${PAGE}.elsewhere.example`);
  expect(mockSent).toEqual([]);
  post(PAGE);
  post(PAGE);
  const config = { type: 'LIBRECHAT_CONFIG', payload: mockParams.payload };
  expect(mockSent.map(text => JSON.parse(text))).toEqual([config, config]);
});

test.each([
  [`${PAGE}/app#/c/7`, true, false],
  ['about:blank', true, false],
  ['https://elsewhere.example/?q=1', false, true],
  ['https://chat.varnel.example@elsewhere.example/', false, true],
  ['http://chat.varnel.example/app', false, true],
  ['mailto:help@varnel.example', false, true],
  ['intent://elsewhere.example', false, false],
])('%s opens in the page: %s, in the system: %s', (address, isHere, isInSystem) => {
  jest.mocked(links.open).mockClear();
  render(<LibreChat />);
  expect(mockGiven.shouldOpen?.(address)).toBe(isHere);
  expect(jest.mocked(links.open).mock.calls).toEqual(isInSystem ? [[address]] : []);
});
