import { act, renderHook } from '@testing-library/react-native';
import { useAbandonment } from './use-abandonment';

const mockCalls: string[] = [];
let mockRefuses = '';
const mockCall = (name: string) => async () => {
  mockCalls.push(name);
  return name === mockRefuses ? [{ msg: 'refused' }, undefined] : [null, true];
};
jest.mock('../api', () => ({
  abandonProperty: () => mockCall('abandon')(),
}));
jest.mock('./apply-for-deletion', () => ({
  applyForDeletion: () => mockCall('delete')(),
}));
jest.mock('@/core/stores/session', () => ({
  useUserInfo: { getState: () => ({ user: { id: '1' } }) },
}));

test.each([
  ['both accepted', '', ['abandon', 'delete'], [[true]]],
  ['holdings kept: the dialog closes', 'abandon', ['abandon'], [[]]],
  ['deletion refused: it can be tried again', 'delete', ['abandon', 'delete'], []],
])('%s, also after two quick presses', async (_, refuses, calls, closings) => {
  mockCalls.length = 0;
  mockRefuses = refuses;
  const onClose = jest.fn();
  const { result } = renderHook(() => useAbandonment(onClose));
  await act(() => Promise.all([result.current.abandon(), result.current.abandon()]));
  expect(mockCalls).toEqual(calls);
  expect(onClose.mock.calls).toEqual(closings);
  expect(result.current.busy).toBe(false);
});
