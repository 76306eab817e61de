import type { RoadmapListItem, RoadmapStages } from '../api';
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
  word: string;
  start: keyof RoadmapStages;
  end: keyof RoadmapStages;
  rate: keyof RoadmapListItem;
  isReached: (status: RoadmapStatus) => boolean;
};

export const STAGES: readonly Stage[] = [
  {
    key: 'voting',
    word: '投票',
    start: 'voteStartTime',
    end: 'voteEndTime',
    rate: 'voteProgressRate',
    isReached: status => status >= 3,
  },
  {
    key: 'fundraising',
    word: '募集',
    start: 'fundraisingStartTime',
    end: 'fundraisingEndTime',
    rate: 'raiseProgressRate',
    isReached: status => status >= 7,
  },
  {
    key: 'execution',
    word: '执行',
    start: 'executionStartTime',
    end: 'executionEndTime',
    rate: 'executionProgressRate',
    // 17 is an extended fundraising
    isReached: status => status >= 13 && status <= 16,
  },
];

/** A narrower stage is a circle. */
const NARROW = 40;
export const BAR_HEIGHT = 28;

/** How far a stage is, in percent. */
const percentOf = (item: RoadmapListItem, { rate }: Stage) => {
  // rounded first, for 0.29 is a little less than 29 %
  const percent = Number(((Number(item[rate]) || 0) * 100).toFixed(6));
  return Math.min(Math.max(percent, 0), 100);
};

const labelOf = (width: number, word: string, isReached: boolean, percent: number) => {
  const figure = `${Math.floor(percent)}%`;
  if (width < NARROW) return figure;
  if (width === NARROW) return '';
  if (width < 80) return figure;
  return isReached ? `${word} ${figure}` : `尚未${word}`;
};

/**
 * The stages of a roadmap on the timeline, without those that lack a time. A short one is drawn wider than it
 * is, so it pushes the next one on, unless the two overlap by their times.
 */
export const getStageLayout = (item: RoadmapListItem, timeline: Timeline) => {
  let before = { end: NaN, right: 0 };
  return STAGES.flatMap(stage => {
    const start = placeOf(timeline, item[stage.start]);
    const end = placeOf(timeline, item[stage.end]);
    if (Number.isNaN(start) || Number.isNaN(end)) return [];
    const isSmall = end - start < NARROW;
    const width = isSmall ? BAR_HEIGHT : end - start;
    const left = before.end <= start ? Math.max(start, before.right) : start;
    before = { end, right: left + width };

    const percent = percentOf(item, stage);
    const isReached = stage.isReached(item.status);
    const label = labelOf(end - start, stage.word, isReached, percent);
    return [{ stage: stage.key, left, width, isSmall, isReached, percent, label }];
  });
};

export type StageLayout = ReturnType<typeof getStageLayout>[number];
