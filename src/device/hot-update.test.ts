import { hotUpdateClient } from './hot-update';

const mockReload = jest.fn(async () => {});

jest.mock('expo-updates', () => ({
  isEnabled: true,
  fetchUpdateAsync: async () => ({ isNew: true }),
  reloadAsync: () => mockReload(),
}));

test('a downloaded update only restarts the app if the user still wants it', async () => {
  await hotUpdateClient?.apply(() => false);
  expect(mockReload).not.toHaveBeenCalled();
  await hotUpdateClient?.apply(() => true);
  expect(mockReload).toHaveBeenCalled();
});
