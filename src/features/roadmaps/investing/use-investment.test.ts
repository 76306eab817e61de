import { act, renderHook, waitFor } from '@testing-library/react-native';
import { Toast } from '@/core/overlays/toast';
import type { RequestFailure } from '@/core/request/result';
import { ackRecruitmentConsent, roadmapRecruitment } from '../api';
import { getBalance } from './balance';
import { useInvestment } from './use-investment';

jest.mock('@/device/storage', () => ({ keyValueStorage: {} }));
jest.mock('@/core/request/request', () => ({ request: { tellFailure: () => {} } }));
jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: () => true }));
jest.mock('./balance', () => ({ getBalance: jest.fn() }));
jest.mock('../api', () => ({
  getRoadmapRestrictionQuota: async () => [null, { participableQuota: null }],
  getRecruitmentConsent: async () => [null, { required: true }],
  ackRecruitmentConsent: jest.fn(),
  roadmapRecruitment: jest.fn(),
}));

const LOST = [{ message: 'timeout' }, undefined] as [{ message: string }, undefined];
const onSuccess = jest.fn();

const investing = async () => {
  const { result } = renderHook(() =>
    useInvestment({ visible: true, roadmapId: '7', availableBalance: 100, onSuccess }),
  );
  act(() => result.current.setAmount('40'));
  await waitFor(() => expect(result.current.enabled).toBe(true));
  return result;
};

beforeEach(() => {
  jest.clearAllMocks();
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  jest.mocked(ackRecruitmentConsent).mockResolvedValue([null, true]);
  jest.mocked(roadmapRecruitment).mockResolvedValue(LOST);
});

test('while nobody knows whether an investment has arrived, no other is sent', async () => {
  const result = await investing();
  jest.mocked(getBalance).mockResolvedValue(LOST).mockResolvedValueOnce([null, 100]);
  await act(async () => result.current.accept());
  await act(async () => result.current.accept());
  expect(roadmapRecruitment).toHaveBeenCalledTimes(1);
  expect(onSuccess).not.toHaveBeenCalled();

  jest.mocked(getBalance).mockResolvedValue([null, 60]);
  await act(async () => result.current.accept());
  expect(roadmapRecruitment).toHaveBeenCalledTimes(1);
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

test('an investment that the platform carries out late is not sent again', async () => {
  const result = await investing();
  jest.mocked(getBalance).mockResolvedValue([null, 100]);
  await act(async () => result.current.accept());
  expect(onSuccess).not.toHaveBeenCalled();

  jest.mocked(getBalance).mockResolvedValue([null, 60]);
  await act(async () => result.current.accept());
  expect(roadmapRecruitment).toHaveBeenCalledTimes(1);
  expect(onSuccess).toHaveBeenCalledTimes(1);
});

test('an investment that did arrive is not told as the next one of another amount', async () => {
  const toast = jest.fn();
  Toast.register({ show: ({ kind }) => toast(kind), remove: () => {} });
  const result = await investing();
  jest.mocked(getBalance).mockResolvedValue(LOST).mockResolvedValueOnce([null, 100]);
  await act(async () => result.current.accept());
  jest.mocked(getBalance).mockResolvedValue([null, 60]);
  act(() => result.current.setAmount('10'));
  toast.mockClear();
  await act(async () => result.current.accept());
  expect(roadmapRecruitment).toHaveBeenCalledTimes(1);
  expect(toast.mock.calls).toEqual([['loading'], ['offline']]);
  expect(onSuccess).toHaveBeenCalledTimes(1);
  Toast.unregister();
});

test('whoever closes the notice while it is acknowledged invests nothing', async () => {
  const result = await investing();
  jest.mocked(getBalance).mockResolvedValue([null, 100]);
  let acknowledge = () => {};
  jest
    .mocked(ackRecruitmentConsent)
    .mockReturnValue(new Promise(answer => (acknowledge = () => answer([null, true]))));
  act(() => result.current.accept());
  act(() => result.current.refuse());
  await act(async () => acknowledge());
  expect(roadmapRecruitment).not.toHaveBeenCalled();
  await waitFor(() => expect(result.current.enabled).toBe(true));
});

test.each([
  ['a refusal', [{ code: 5016 }, undefined] as [RequestFailure, undefined]],
  ['a call that never arrived', LOST],
])('%s is no success, though less is left than the page knows', async (_, answer) => {
  const result = await investing();
  jest.mocked(roadmapRecruitment).mockResolvedValue(answer);
  // something else was paid since the page was opened
  jest.mocked(getBalance).mockResolvedValue([null, 50]);
  await act(async () => result.current.accept());
  expect(roadmapRecruitment).toHaveBeenCalledTimes(1);
  expect(onSuccess).not.toHaveBeenCalled();
});
