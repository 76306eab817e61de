import type { RoadmapListItem, RoadmapStages } from '../shared/records';
import { percentOf } from '../parts/percent';
import type { RoadmapStatus } from '../shared/model';
import { placeOf, type Timeline } from './timeline';

type StageKey = 'voting' | 'fundraising' | 'execution';

export const STAGE_COLORS: Readonly<Record<StageKey, readonly [string, string]>> = {
  voting: ['#FFD25E', '#FF9F43'],
  fundraising: ['#3BA7E4', '#8CC4FF'],
  execution: ['#885BFF', '#C4A4FF'],
};

type Stage = {
  key: StageKey;
  name: string;
  start: keyof RoadmapStages;
  end: keyof RoadmapStages;
  rate: keyof RoadmapListItem;
  isReached: (status: RoadmapStatus) => boolean;
};

export const STAGES: readonly Stage[] = [
  {
    key: 'voting',
    name: '投票',
    start: 'voteStartTime',
    end: 'voteEndTime',
    rate: 'voteProgressRate',
    isReached: status => status >= 3,
  },
  {
    key: 'fundraising',
    name: '募集',
    start: 'fundraisingStartTime',
    end: 'fundraisingEndTime',
    rate: 'raiseProgressRate',
    isReached: status => status >= 7,
  },
  {
    key: 'execution',
    name: '执行',
    start: 'executionStartTime',
    end: 'executionEndTime',
    rate: 'executionProgressRate',
    // 17 is an extended fundraising
    isReached: status => status >= 13 && status <= 16,
  },
];

/** Stages narrower than this are drawn as a circle. */
const MIN_BAR_WIDTH = 40;
export const BAR_HEIGHT = 28;

const labelOf = (width: number, name: string, isReached: boolean, percent: number) => {
  const figure = `${Math.floor(percent)}%`;
  if (width < MIN_BAR_WIDTH) return figure;
  if (width === MIN_BAR_WIDTH) return '';
  if (width < 80) return figure;
  return isReached ? `${name} ${figure}` : `尚未${name}`;
};

/**
 * Position and label of each stage on the timeline. Stages without a start or end are omitted. Short stages are drawn
 * wider than their duration and shift the next one to the right, unless the times of the two overlap.
 */
export const getStageLayout = (item: RoadmapListItem, timeline: Timeline) => {
  let before = { end: NaN, right: 0 };
  return STAGES.flatMap(stage => {
    const start = placeOf(timeline, item[stage.start]);
    const end = placeOf(timeline, item[stage.end]);
    if (Number.isNaN(start) || Number.isNaN(end)) return [];
    const isSmall = end - start < MIN_BAR_WIDTH;
    const width = isSmall ? BAR_HEIGHT : end - start;
    const left = before.end <= start ? Math.max(start, before.right) : start;
    before = { end, right: left + width };

    const percent = percentOf(item[stage.rate]);
    const isReached = stage.isReached(item.status);
    const label = labelOf(end - start, stage.name, isReached, percent);
    return [{ stage: stage.key, left, width, isSmall, isReached, percent, label }];
  });
};

export type StageLayout = ReturnType<typeof getStageLayout>[number];
