import { act, render, waitFor } from '@testing-library/react-native';
import { useDeviceStore } from '@/core/stores/device';
import type { WebViewProps } from '@/device/types/web-view';
import { useWebViewCompressionDetector } from './use-web-view-compression-detector';

jest.mock('@/core/environments', () => ({ BASE_WEBVIEW_URL: 'https://pages.test/ex-h5' }));
jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null, setItem() {} } }));
jest.mock('@/device/system', () => ({ system: { os: 'ios', systemVersion: '19.1' } }));

let mockPage: WebViewProps | undefined;
jest.mock('@/device/WebView', () => ({
  WebView: (props: WebViewProps) => {
    mockPage = props;
    return null;
  },
}));

const known = () => useDeviceStore.getState().compressionSupport;

test('the estimate is used until the test page has reported its result', async () => {
  let start = () => {};
  function App() {
    const { startDetection, CompressionDetector } = useWebViewCompressionDetector();
    start = startDetection;
    return CompressionDetector;
  }
  render(<App />);
  await waitFor(() => expect(known()).toEqual({ gzip: true, brotli: true }));

  await act(async () => start());
  expect(mockPage?.address).toBe('https://pages.test/ex-h5/#/check-webview-compression');
  const data = JSON.stringify({ type: 'result', payload: { gz: { ok: true } } });
  await act(async () => mockPage?.onMessage?.({ data, origin: 'https://pages.test' }));
  expect(known()).toEqual({ gzip: true, brotli: false });
});
