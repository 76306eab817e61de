import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { MessageBox } from '@/core/overlays/message-box';
import type { WebViewProps } from '@/device/types/web-view';
import { UnityBridgeView } from './UnityBridgeView';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('@/core/environments', () => ({}));
jest.mock('./page-scripts', () => ({}));
let mockPage: WebViewProps;
jest.mock('@/device/WebView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  },
}));
const mockOpened: string[] = [];
jest.mock('@/device/links', () => ({ links: { open: (url: string) => mockOpened.push(url) } }));

const GAME = 'https://game.example';
const received: unknown[] = [];

const post = (data: string, origin = GAME) => mockPage.onMessage?.({ data, origin });

const open = (url = `${GAME}/pellorun_gzip/`) =>
  render(
    <UnityBridgeView
      ref={createRef()}
      url={url}
      label="game"
      onUnityLoaded={() => received.push('loaded')}
      onUnityMessage={(action, message) => received.push([action, message])}
    />,
  );

beforeEach(() => {
  received.length = 0;
  open();
});

test('messages are only accepted from the origin of the game', () => {
  const message = '{"action":113,"message":"{}"}';
  post(message, 'https://elsewhere.example');
  post(message, 'http://game.example');
  expect(received).toEqual([]);
  post(message);
  expect(received).toEqual([[113, '{}']]);
});

test('status messages of the engine are separated from actions', () => {
  const show = jest.fn();
  MessageBox.register({ show, hide: () => {} });
  ['x', '{"type":"unity_ready"}', '{"action":"unityError","message":"out of memory"}'].forEach(
    text => post(text),
  );
  post('{"action":0,"type":"hello"}');
  expect(received).toEqual(['loaded', ['hello', undefined]]);
  expect(show).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Unity错误', message: 'out of memory' }),
  );
});

test('web links to other origins open in the browser, other links not at all', () => {
  const links = [`${GAME}/wiki/7`, 'https://elsewhere.example/', 'tel:110', 'file:///x'];
  expect(links.map(url => mockPage.shouldOpen?.(url))).toEqual([true, false, false, false]);
  expect(mockOpened).toEqual(['https://elsewhere.example/']);
});
