import { act, renderHook, waitFor } from '@testing-library/react-native';
import { makeOnce } from '@/core/request/make-once';
import { ackRecruitmentConsent } from '../api';
import { useInvestment } from './use-investment';

jest.mock('@/device/storage', () => ({ keyValueStorage: {} }));
jest.mock('@/core/request/make-once', () => ({ makeOnce: jest.fn() }));
jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: () => true }));
jest.mock('@/features/wallet/shared/newest-entries', () => ({}));
jest.mock('../api', () => ({
  getRoadmapRestrictionQuota: async () => [null, { participableQuota: null }],
  getRecruitmentConsent: async () => [null, { required: true }],
  ackRecruitmentConsent: jest.fn(),
}));

test('closing the notice while the consent is being saved cancels the investment', async () => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  let acknowledge = () => {};
  jest
    .mocked(ackRecruitmentConsent)
    .mockReturnValue(new Promise(answer => (acknowledge = () => answer([null, true]))));
  const wanted: boolean[] = [];
  jest.mocked(makeOnce).mockImplementation(async ({ isWanted }) => {
    wanted.push(isWanted());
    return [{}, undefined];
  });
  const { result } = renderHook(() =>
    useInvestment({
      visible: true,
      roadmapId: '7',
      availableBalance: 100,
      onSuccess: () => {},
      onRefused: () => {},
    }),
  );
  act(() => result.current.setAmount('40'));
  await waitFor(() => expect(result.current.enabled).toBe(true));
  act(() => result.current.accept());
  act(() => result.current.refuse());
  await act(async () => acknowledge());
  expect(wanted).toEqual([false]);
  await waitFor(() => expect(result.current.enabled).toBe(true));
});
