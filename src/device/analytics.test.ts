import { openAnalytics } from './analytics';

const mockRead = jest.fn<string | null, []>(() => null);

jest.mock('./storage', () => ({
  keyValueStorage: { getItem: () => mockRead(), setItem: () => {} },
}));

test('the app also starts if its storage cannot be read', () => {
  mockRead.mockImplementationOnce(() => {
    throw new Error('Could not decrypt the value');
  });
  expect(openAnalytics({ key: 'key', host: 'https://analytics.varnel.example' })).toBeDefined();
});

test('no request reaches the service before the user has consented', async () => {
  jest.useFakeTimers();
  const fetch = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
  const analytics = openAnalytics({ key: 'key', host: 'https://analytics.varnel.example' });
  analytics?.allow(false);
  await jest.advanceTimersByTimeAsync(1000);
  expect(fetch).not.toHaveBeenCalled();
  analytics?.allow(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(fetch).toHaveBeenCalled();

  fetch.mockClear();
  analytics?.allow(false);
  analytics?.reset();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(fetch).not.toHaveBeenCalled();
});
