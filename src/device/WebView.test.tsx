import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { Platform } from 'react-native';
import type { WebViewHandle } from './types';
import { WebView } from './WebView';

const mockScripts: string[] = [];
/** What the package is given. */
let mockGiven: Record<string, ((event: object) => void) | undefined>;
jest.mock('react-native-webview', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  const WebView = ({ ref, ...given }: { ref: unknown }) => {
    mockGiven = given;
    useImperativeHandle(ref, () => ({
      injectJavaScript: (script: string) => mockScripts.push(script),
      clearCache: (withFiles: boolean) => mockScripts.push(`clear ${withFiles}`),
    }));
    return null;
  };
  return { WebView };
});

const mockClear = jest.fn();
jest.mock('expo', () => ({
  requireOptionalNativeModule: (name: string) =>
    name === 'WebCache' && { clear: () => mockClear() },
}));

const PAGE = 'https://admin.varnel.example';

/** Runs what the app put into a page, and tells where the page heard it. */
const hear = (script: string, origin: string) => {
  const heard: string[] = [];
  const ear = (name: string) => ({
    dispatchEvent: ({ data }: { data: string }) => heard.push(`${name}: ${data}`),
  });
  function MessageEvent(_: string, { data }: { data: string }) {
    return { data };
  }
  const page = { location: { origin }, window: ear('window'), document: ear('document') };
  new Function(...Object.keys(page), 'MessageEvent', script)(...Object.values(page), MessageEvent);
  return heard;
};

test.each([
  ['android', PAGE, ['document: it\'s "ready"']],
  ['ios', PAGE, ['window: it\'s "ready"']],
  ['ios', 'https://elsewhere.example', []],
] as const)('on %s a page of %s hears the app where it expects to', (os, origin, heard) => {
  jest.replaceProperty(Platform, 'OS', os);
  const view = createRef<WebViewHandle>();
  render(<WebView ref={view} address={`${PAGE}/ex-h5/#/ekyc`} />);
  view.current?.send('it\'s "ready"');
  expect(hear(mockScripts.at(-1) ?? '', origin)).toEqual(heard);
});

test('a page that failed does not count as loaded', () => {
  jest.useFakeTimers();
  const heard: string[] = [];
  render(
    <WebView
      address={PAGE}
      onLoad={() => heard.push('loaded')}
      onError={description => heard.push(description)}
    />,
  );
  // what the package tells on Android
  mockGiven.onLoad?.({});
  mockGiven.onError?.({ nativeEvent: { description: 'offline' } });
  jest.runAllTimers();
  expect(heard).toEqual(['offline']);
  mockGiven.onLoad?.({});
  jest.runAllTimers();
  expect(heard).toEqual(['offline', 'loaded']);
  jest.useRealTimers();
});

test('the cache is cleared on iOS too, where the package does nothing', () => {
  const view = createRef<WebViewHandle>();
  render(<WebView ref={view} address={PAGE} />);
  jest.replaceProperty(Platform, 'OS', 'android');
  view.current?.clearCache();
  expect([mockScripts.at(-1), mockClear.mock.calls.length]).toEqual(['clear true', 0]);
  jest.replaceProperty(Platform, 'OS', 'ios');
  view.current?.clearCache();
  expect(mockClear).toHaveBeenCalledTimes(1);
});
