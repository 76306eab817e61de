import { render, waitFor } from '@testing-library/react-native';
import { MyAlert, type AlertContent } from '@/core/overlays/alert';
import { Dialog } from '@/core/overlays/dialog';
import { HotUpdateProvider } from './HotUpdateProvider';

const mockApply = jest.fn((_isWanted: () => boolean) => new Promise<void>(() => {}));

jest.mock('@/device/storage', () => ({
  keyValueStorage: { getItem: () => null, setItem: () => {} },
}));
jest.mock('@/core/stores/settings', () => ({ useUserSettings: () => true }));
jest.mock('@/device/hot-update', () => ({
  hotUpdateClient: {
    isAvailable: async () => true,
    apply: (isWanted: () => boolean) => mockApply(isWanted),
  },
}));

test('a downloaded update is no longer wanted once another alert has replaced the question', async () => {
  const dialog = new Dialog<AlertContent>(0);
  MyAlert.register({ show: dialog.show, hide: dialog.dismiss });
  render(<HotUpdateProvider />);
  await waitFor(() => expect(dialog.current().content).toBeDefined());
  const [, update] = dialog.current().content?.buttons ?? [];
  void dialog.press(update!);
  const [isWanted] = mockApply.mock.lastCall!;
  expect(isWanted()).toBe(true);
  MyAlert.alert('The payment is being confirmed');
  expect(isWanted()).toBe(false);
});
