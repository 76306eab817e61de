import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { Platform } from 'react-native';
import type { WebViewHandle } from './types/web-view';
import { WebView } from './WebView';

const mockScripts: string[] = [];
/** Props passed to the package's component. */
let mockProps: Record<string, ((event: object) => void) | undefined>;
jest.mock('react-native-webview', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  const WebView = ({ ref, ...props }: { ref: unknown }) => {
    mockProps = props;
    useImperativeHandle(ref, () => ({
      injectJavaScript: (script: string) => mockScripts.push(script),
      clearCache: (withFiles: boolean) => mockScripts.push(`clear ${withFiles}`),
    }));
    return null;
  };
  return { WebView };
});

jest.mock('react-native-keyboard-controller', () => ({
  KeyboardAvoidingView: jest.requireActual('react-native').View,
}));

const mockClear = jest.fn();
jest.mock('expo', () => ({
  requireOptionalNativeModule: (name: string) =>
    name === 'WebCache' && { clear: () => mockClear() },
}));

const PAGE = 'https://admin.varnel.example';

/** Runs an injected script in a fake page and returns the messages with their event targets. */
const runInPage = (script: string, origin: string) => {
  const received: string[] = [];
  const target = (name: string) => ({
    dispatchEvent: ({ data }: { data: string }) => received.push(`${name}: ${data}`),
  });
  function MessageEvent(_: string, { data }: { data: string }) {
    return { data };
  }
  const page = { location: { origin }, window: target('window'), document: target('document') };
  new Function(...Object.keys(page), 'MessageEvent', script)(...Object.values(page), MessageEvent);
  return received;
};

test.each([
  ['android', PAGE, ['document: it\'s "ready"']],
  ['ios', PAGE, ['window: it\'s "ready"']],
  ['ios', 'https://elsewhere.example', []],
] as const)('on %s a message to a page of %s arrives as %j', (os, origin, received) => {
  jest.replaceProperty(Platform, 'OS', os);
  const view = createRef<WebViewHandle>();
  render(<WebView ref={view} address={`${PAGE}/ex-h5/#/ekyc`} />);
  view.current?.send('it\'s "ready"');
  expect(runInPage(mockScripts.at(-1) ?? '', origin)).toEqual(received);
});

test('a failed page is not reported as loaded', () => {
  jest.useFakeTimers();
  const events: string[] = [];
  render(
    <WebView
      address={PAGE}
      onLoad={() => events.push('loaded')}
      onError={description => events.push(description)}
    />,
  );
  // on Android the package reports both
  mockProps.onLoad?.({});
  mockProps.onError?.({ nativeEvent: { description: 'offline' } });
  jest.runAllTimers();
  expect(events).toEqual(['offline']);
  mockProps.onLoad?.({});
  jest.runAllTimers();
  expect(events).toEqual(['offline', 'loaded']);
  jest.useRealTimers();
});

test('on iOS the cache is cleared by our own module, as the package does nothing', () => {
  const view = createRef<WebViewHandle>();
  render(<WebView ref={view} address={PAGE} />);
  jest.replaceProperty(Platform, 'OS', 'android');
  view.current?.clearCache();
  expect([mockScripts.at(-1), mockClear.mock.calls.length]).toEqual(['clear true', 0]);
  jest.replaceProperty(Platform, 'OS', 'ios');
  view.current?.clearCache();
  expect(mockClear).toHaveBeenCalledTimes(1);
});
