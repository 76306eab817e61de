import { act, render, screen, userEvent } from '@testing-library/react-native';
import { createRef } from 'react';
import { PaymentPassword, type PaymentPasswordHandle } from './PaymentPassword';

jest.mock('@/device/storage', () => ({ keyValueStorage: { getItem: () => null } }));
jest.mock('react-native-reanimated', () => ({
  __esModule: true,
  default: { View: jest.requireActual('react-native').View },
}));

test('keeps digits only and reports every complete password', async () => {
  const calls: string[] = [];
  const field = createRef<PaymentPasswordHandle>();
  render(
    <PaymentPassword
      ref={field}
      onChange={digits => calls.push(digits)}
      onComplete={digits => calls.push(`${digits}!`)}
    />,
  );
  act(() => field.current?.setValue('1a 2-3+45６678'));
  act(() => field.current?.clear());
  expect(calls).toEqual(['123456', '123456!', '']);
  await userEvent.type(screen.getByLabelText(/enterTransferPassword|密码/), '12');
  expect(calls.slice(3)).toEqual(['1', '12']);
});
