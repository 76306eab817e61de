import { act, renderHook } from '@testing-library/react-native';
import { readRoadmap, type Roadmap } from './roadmap';
import { useRoadmap } from './use-roadmap';

jest.mock('../api', () => ({}));
jest.mock('./roadmap', () => ({ ...jest.requireActual('./roadmap'), readRoadmap: jest.fn() }));

let answers: ((roadmap: Roadmap | undefined) => void)[] = [];
const at = (status: number): Roadmap => ({ detail: { id: '1', status }, vote: {} });

beforeEach(() => {
  answers = [];
  jest
    .mocked(readRoadmap)
    .mockImplementation(() => new Promise(answer => void answers.push(answer)));
});

test('a late response to an older request is dropped', async () => {
  const { result } = renderHook(() => useRoadmap('1'));
  act(() => void result.current.reload());
  await act(async () => answers[1]?.(at(7)));
  await act(async () => answers[0]?.(at(3)));
  expect(result.current).toMatchObject({ loading: false, roadmap: { detail: { status: 7 } } });

  // an accepted vote stays visible if reloading fails
  act(() => result.current.show({ voteType: 0, voteStatus: 1 }));
  act(() => void result.current.reload());
  await act(async () => answers[2]?.(undefined));
  expect(result.current.roadmap?.vote).toEqual({ voteEnabled: false, userVotedValue: 1 });
});
