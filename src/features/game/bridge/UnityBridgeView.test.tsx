import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { MessageBox } from '@/core/overlays/message-box';
import type { WebViewProps } from '@/device/types';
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
const heard: unknown[] = [];

const say = (data: string, origin = GAME) => mockPage.onMessage?.({ data, origin });

const open = (url = `${GAME}/pellorun_gzip/`) =>
  render(
    <UnityBridgeView
      ref={createRef()}
      url={url}
      label="game"
      onUnityLoaded={() => heard.push('loaded')}
      onUnityMessage={(action, message) => heard.push([action, message])}
    />,
  );

beforeEach(() => {
  heard.length = 0;
  open();
});

test('the game is heard only where it comes from', () => {
  const message = '{"action":113,"message":"{}"}';
  say(message, 'https://elsewhere.example');
  say(message, 'http://game.example');
  expect(heard).toEqual([]);
  say(message);
  expect(heard).toEqual([[113, '{}']]);
});

test('what the game says of itself is told apart from what it asks for', () => {
  const show = jest.fn();
  MessageBox.register({ show, hide: () => {} });
  ['x', '{"type":"unity_ready"}', '{"action":"unityError","message":"out of memory"}'].forEach(
    text => say(text),
  );
  say('{"action":0,"type":"hello"}');
  expect(heard).toEqual(['loaded', ['hello', undefined]]);
  expect(show).toHaveBeenCalledWith(
    expect.objectContaining({ title: 'Unity错误', message: 'out of memory' }),
  );
});

test('links leave the game for the browser, and only the web', () => {
  const asked = [`${GAME}/wiki/7`, 'https://elsewhere.example/', 'tel:110', 'file:///x'];
  expect(asked.map(url => mockPage.shouldOpen?.(url))).toEqual([true, false, false, false]);
  expect(mockOpened).toEqual(['https://elsewhere.example/']);
});
