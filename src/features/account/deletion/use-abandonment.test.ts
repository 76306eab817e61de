import { act, renderHook } from '@testing-library/react-native';
import { useAbandonment } from './use-abandonment';

const mockCalls: string[] = [];
let mockRefused = '';
const mockCall = (name: string) => async () => {
  mockCalls.push(name);
  return name === mockRefused ? [{ msg: 'refused' }, undefined] : [null, true];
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
  ['both requests succeed', '', ['abandon', 'delete'], [[true]]],
  ['giving up the assets fails: the dialog closes', 'abandon', ['abandon'], [[]]],
  ['the deletion fails: the dialog stays open', 'delete', ['abandon', 'delete'], []],
])('%s, also on a double press', async (_, refused, calls, closings) => {
  mockCalls.length = 0;
  mockRefused = refused;
  const onClose = jest.fn();
  const { result } = renderHook(() => useAbandonment(onClose));
  await act(() => Promise.all([result.current.abandon(), result.current.abandon()]));
  expect(mockCalls).toEqual(calls);
  expect(onClose.mock.calls).toEqual(closings);
  expect(result.current.busy).toBe(false);
});
