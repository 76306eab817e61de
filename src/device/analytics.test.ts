import { openAnalytics } from './analytics';

jest.mock('./storage', () => ({ keyValueStorage: { getItem: () => null, setItem: () => {} } }));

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
