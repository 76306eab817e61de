import { act, renderHook, waitFor } from '@testing-library/react-native';
import { makeOnce } from '@/core/request/make-once';
import { ackRecruitmentConsent } from '../api';
import { useInvestment } from './use-investment';

let mockIsFocused = true;

jest.mock('@/device/storage', () => ({ keyValueStorage: {} }));
jest.mock('@/core/request/make-once', () => ({ makeOnce: jest.fn() }));
jest.mock('@/core/navigation/use-screen-focus', () => ({ useScreenFocus: () => mockIsFocused }));
jest.mock('../api', () => ({
  getRoadmapRestrictionQuota: async () => [null, { participableQuota: null }],
  getRecruitmentConsent: async () => [null, { required: true }],
  ackRecruitmentConsent: jest.fn(),
}));

test.each(['closing the notice', 'opening another page'])(
  '%s while the consent is being saved cancels the investment',
  async way => {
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
    const { result, rerender } = renderHook(() =>
      useInvestment({
        visible: true,
        roadmapId: '7',
        availableBalance: 100,
        onSuccess: () => {},
        onFailure: () => {},
      }),
    );
    act(() => result.current.setAmount('40'));
    await waitFor(() => expect(result.current.enabled).toBe(true));
    act(() => result.current.accept());
    if (way === 'closing the notice') act(() => result.current.refuse());
    else {
      mockIsFocused = false;
      rerender(undefined);
    }
    await act(async () => acknowledge());
    expect(wanted).toEqual([false]);
    await waitFor(() => expect(result.current.enabled).toBe(true));
  },
);
