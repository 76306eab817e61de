import * as api from '../api';
import type { RoadmapVote } from '../api';
import { PROGRESS_TITLE_MAP } from '../shared/model';
import {
  afterVote,
  hasVoteData,
  isWhole,
  progressOf,
  readRoadmap,
  withPreviousData,
  type Roadmap,
} from './roadmap';
import { panelOf, stateOf } from './states';

jest.mock('../api', () => ({
  getRoadMapDetailById: jest.fn(),
  getRoadmapVoteProgress: jest.fn(),
  getRoadmapRecruitmentFailDetail: jest.fn(),
  getRoadmapVoteResultTotalDetail: jest.fn(),
  getRecruitmentProgress: jest.fn(),
  getExecutionProgress: jest.fn(),
}));

const server = jest.mocked(api);
const milestone = { id: 'm', canVote: true };

/** Mocks the responses for a roadmap with this status. Each kind of progress has its own value. */
const serve = (status: number) => {
  const subProjectSaveVOList = [
    { id: 'p', subTaskSaveVOList: [{ id: 't', roadmapMilestoneSaveVOList: [milestone] }] },
  ];
  server.getRoadMapDetailById.mockResolvedValue([null, { id: '1', status, subProjectSaveVOList }]);
  server.getRoadmapVoteProgress.mockResolvedValue([null, { progressRate: 11, voteEnabled: true }]);
  server.getRoadmapRecruitmentFailDetail.mockResolvedValue([null, { voteEnabled: true }]);
  server.getRoadmapVoteResultTotalDetail.mockResolvedValue([null, {}]);
  server.getRecruitmentProgress.mockResolvedValue([
    null,
    { roadmapId: '1', status, progressRate: 22 },
  ]);
  server.getExecutionProgress.mockResolvedValue([null, { progressRate: 33 }]);
};

const read = async (status: number) => {
  serve(status);
  return (await readRoadmap('1')) as Roadmap;
};

beforeEach(() => jest.resetAllMocks());

const NONE = undefined;
const now = '当前进度';

// status, type of the loaded vote, loads execution, panel before and after voting, title and progress, action
test.each([
  [1, 0, false, NONE, NONE, NONE, NONE],
  [2, 0, false, 'progress', 'progress', '投票尚未开启 11', 'proposalVote'],
  [3, 0, false, 'progress', 'progress', '投票进度 11', 'proposalVote'],
  [4, 0, false, NONE, NONE, NONE, NONE],
  [5, 0, false, NONE, 'votes', NONE, 'proposalVote'],
  [6, 0, false, 'progress', 'progress', '募集尚未开启 22', 'investment'],
  [7, 0, false, 'progress', 'progress', '募集进度 22', 'investment'],
  [8, 0, false, 'progress', 'progress', '执行尚未开启 0', NONE],
  [9, NONE, false, 'progress', 'progress', `${now} 0`, NONE],
  [10, NONE, false, 'shortfall', 'votes', NONE, 'shortfallVote'],
  [11, NONE, false, 'progress', 'progress', `${now} 0`, NONE],
  [12, NONE, false, 'shortfall', 'votes', NONE, 'shortfallVote'],
  [13, 0, true, 'progress', 'progress', '执行进度 33', NONE],
  [14, 3, true, 'progress', 'progress', `${now} 33`, 'acceptance'],
  [15, 0, true, 'progress', 'progress', '执行成功 33', NONE],
  [16, 0, true, 'progress', 'progress', '执行失败 33', NONE],
  [17, 0, true, 'progress', 'progress', '延期募集中 22', 'investment'],
])('status %i', async (status, voteType, loadsExecution, before, after, progress, action) => {
  const roadmap = await read(status);
  const votes = server.getRoadmapVoteProgress.mock.calls.map(([query]) => query.voteType);
  expect(votes).toEqual(voteType === NONE ? [] : [voteType]);
  expect(server.getRoadmapRecruitmentFailDetail).toHaveBeenCalledTimes(voteType === NONE ? 1 : 0);
  expect(server.getExecutionProgress).toHaveBeenCalledTimes(loadsExecution ? 1 : 0);

  const state = stateOf(status);
  expect([panelOf(state, true), panelOf(state, false)]).toEqual([before, after]);
  expect(state.action).toBe(action);
  expect(state.fellShort ?? false).toBe([9, 10, 11, 12].includes(status));
  if (progress) {
    expect(`${PROGRESS_TITLE_MAP[status] ?? now} ${progressOf(roadmap)}`).toBe(progress);
  }
});

test('parts that fail to reload keep their data, except the vote of another status', async () => {
  const first = await read(10);
  serve(10);
  server.getRoadmapRecruitmentFailDetail.mockResolvedValue([{}, undefined]);
  server.getRecruitmentProgress.mockResolvedValue([{}, undefined]);
  const again = (await readRoadmap('1')) as Roadmap;
  expect(hasVoteData(again)).toBe(false);
  expect(withPreviousData(again, first)).toEqual(first);

  const second = { ...again, detail: { ...again.detail, status: 12 } };
  expect(withPreviousData(second, first)).toMatchObject({
    shortfall: undefined,
    fundraising: { status: 10 },
  });
});

test('results that failed to load are unknown, while a response without any means that there are none', async () => {
  serve(5);
  server.getRoadmapVoteProgress.mockResolvedValue([null, { voteEnabled: false }]);
  server.getRoadmapVoteResultTotalDetail.mockResolvedValueOnce([{}, undefined]);
  const failed = (await readRoadmap('1')) as Roadmap;
  expect([failed.results, isWhole(failed)]).toEqual([undefined, false]);
  server.getRoadmapVoteResultTotalDetail.mockResolvedValue([null, undefined as never]);
  const none = withPreviousData((await readRoadmap('1')) as Roadmap, failed);
  expect([none.results, isWhole(none)]).toEqual([null, true]);
});

test('progress that failed to load is unknown', async () => {
  serve(13);
  server.getExecutionProgress.mockResolvedValue([{}, undefined]);
  const roadmap = (await readRoadmap('1')) as Roadmap;
  expect([progressOf(roadmap), isWhole(roadmap)]).toEqual([undefined, false]);
});

test.each<[number, RoadmapVote, object]>([
  [3, { voteType: 0, voteStatus: 0 }, { vote: { voteEnabled: false, userVotedValue: 0 } }],
  [10, { voteType: 1, executeType: 'go' }, { shortfall: { voteEnabled: false } }],
  [12, { voteType: 2, voteStatus: 'go' }, { shortfall: { voteEnabled: false } }],
  [
    14,
    { voteType: 3, voteStatus: 1 },
    { execution: { canUserSelectResult: false, userSelectedResultHistory: 1 } },
  ],
  [
    13,
    { voteType: 4, voteStatus: 1, milestoneId: 'm' },
    {
      detail: {
        subProjectSaveVOList: [
          { subTaskSaveVOList: [{ roadmapMilestoneSaveVOList: [{ id: 'm', voteStatus: 1 }] }] },
        ],
      },
    },
  ],
])(
  'an accepted vote in status %i shows before the roadmap is reloaded',
  async (status, vote, shown) => {
    expect(afterVote(await read(status), vote)).toMatchObject(shown);
  },
);
