import { render } from '@testing-library/react-native';
import { createRef } from 'react';
import { Platform } from 'react-native';
import type { WebViewHandle } from './types';
import { WebView } from './WebView';

const mockScripts: string[] = [];
type Native = Record<'onLoad' | 'onLoadEnd' | 'onError', ((event: object) => void) | undefined>;
let mockNative: Native;
jest.mock('react-native-webview', () => {
  const { useImperativeHandle } = jest.requireActual('react');
  const WebView = ({ ref, ...props }: Native & { ref: unknown }) => {
    mockNative = props;
    useImperativeHandle(ref, () => ({
      injectJavaScript: (script: string) => mockScripts.push(script),
    }));
    return null;
  };
  return { WebView };
});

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

test('a page that failed has not loaded', () => {
  const heard: string[] = [];
  render(
    <WebView address={PAGE} onLoad={() => heard.push('loaded')} onError={why => heard.push(why)} />,
  );
  // the package tells both of a page without a network
  mockNative.onError?.({ nativeEvent: { description: 'offline' } });
  mockNative.onLoadEnd?.({});
  expect(heard).toEqual(['offline']);
});
