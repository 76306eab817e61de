import { openAnalytics } from './analytics';

jest.mock('./storage', () => ({ keyValueStorage: { getItem: () => null, setItem: () => {} } }));

test('the service hears nothing before the user has consented, not even a question', async () => {
  jest.useFakeTimers();
  const ask = jest.spyOn(globalThis, 'fetch').mockResolvedValue(new Response('{}'));
  const analytics = openAnalytics({ key: 'key', host: 'https://analytics.varnel.example' });
  analytics?.allow(false);
  await jest.advanceTimersByTimeAsync(1000);
  expect(ask).not.toHaveBeenCalled();
  analytics?.allow(true);
  await jest.advanceTimersByTimeAsync(1000);
  expect(ask).toHaveBeenCalled();

  ask.mockClear();
  analytics?.allow(false);
  analytics?.reset();
  await jest.advanceTimersByTimeAsync(60_000);
  expect(ask).not.toHaveBeenCalled();
});
