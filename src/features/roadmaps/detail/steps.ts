import { readServerTime } from '@/core/formats/times';
import type { RoadmapStages } from '../shared/records';

const STEPS = [
  { title: '投票节点', start: 'voteStartTime', end: 'voteEndTime' },
  { title: '募集节点', start: 'fundraisingStartTime', end: 'fundraisingEndTime' },
  { title: '执行节点', start: 'executionStartTime', end: 'executionEndTime' },
] as const;

/** Stages with the month and day of their end, and the index of the last one that has started; -1 for none. */
export const stepsOf = (stages: RoadmapStages, now = Date.now()) => ({
  steps: STEPS.map(({ title, end }) => ({ title, subTitle: stages[end]?.slice(5, 10) || '-' })),
  currentIndex: STEPS.findLastIndex(({ start }) => readServerTime(stages[start]) <= now),
});
