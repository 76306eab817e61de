/** 1 to 17. The tables below name each status. */
export type RoadmapStatus = number;

/** 1 and 4 have no text. */
export const ROAD_MAP_STATUS_TEXT_MAP: Partial<Record<RoadmapStatus, string>> = {
  2: '待投票',
  3: '投票中',
  5: '投票未通过',
  6: '待募集',
  7: '募集中',
  8: '待执行',
  9: '募集失败待处理',
  10: '未达标投票中',
  11: '延期募集失败待处理',
  12: '二次不足投票中',
  13: '执行中',
  14: '待验收结果',
  15: '执行成功',
  16: '执行失败',
  17: '延期募集中',
};

const VOTE = '#ECB34D';
const FUNDRAISING = '#3BA7E4';
const EXECUTION = '#885BFF';
const FAILURE = '#FD5749';
const WAITING = '#AFAFAF';
const SUCCESS = '#66D193';

/** 4 has no colour. */
export const ROAD_MAP_STATUS_COLOR_MAP: Partial<Record<RoadmapStatus, string>> = {
  1: WAITING,
  2: VOTE,
  3: VOTE,
  5: FAILURE,
  6: FUNDRAISING,
  7: FUNDRAISING,
  8: EXECUTION,
  9: WAITING,
  10: FAILURE,
  11: WAITING,
  12: FAILURE,
  13: EXECUTION,
  14: EXECUTION,
  15: SUCCESS,
  16: FAILURE,
  17: FUNDRAISING,
};

/** Title above the progress of a roadmap. Other statuses have "当前进度". */
export const PROGRESS_TITLE_MAP: Partial<Record<RoadmapStatus, string>> = {
  2: '投票尚未开启',
  3: '投票进度',
  6: '募集尚未开启',
  7: '募集进度',
  8: '执行尚未开启',
  13: '执行进度',
  15: '执行成功',
  16: '执行失败',
  17: '延期募集中',
};

/** Unknown statuses have the colour of status 1. */
export const statusLook = (status: RoadmapStatus) => ({
  text: ROAD_MAP_STATUS_TEXT_MAP[status] ?? '未知状态',
  color: ROAD_MAP_STATUS_COLOR_MAP[status] ?? WAITING,
});

/** Whether tasks show the progress of their fundraising. Later they show the progress of their execution. */
export const isFundraisingPhase = (status: RoadmapStatus) =>
  status < 8 || [9, 10, 11, 12, 17].includes(status);

/**
 * 0 on the proposal, 1 after the first shortfall (a fundraising that missed its target), 2 after the second one, 3 on
 * the result of the execution, 4 on the completion of a milestone.
 */
export type RoadmapVoteType = 0 | 1 | 2 | 3 | 4;
