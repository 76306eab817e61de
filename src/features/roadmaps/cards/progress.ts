import { formatNumToString, type Amount } from '@/core/formats/numbers';
import type { RoadmapListItem } from '../shared/records';
import type { Mark } from '../parts/marks';
import { percentOf } from '../parts/percent';
import { STAGE_PICTURES, type StagePicture } from '../parts/stage-pictures';
import type { RoadmapStatus } from '../shared/model';

type Row = {
  statuses: readonly RoadmapStatus[];
  rate: keyof RoadmapListItem;
  label: string;
  picture: StagePicture;
  /** Size of an icon in the bar. */
  size: number;
  button?: { label: string; mark: Mark };
};

/** Progress shown on a card, by status. Other statuses show none. */
export const ROAD_MAP_CARD_PROGRESS: readonly Row[] = [
  {
    statuses: [2, 3],
    rate: 'voteProgressRate',
    label: '目前投票进度',
    picture: STAGE_PICTURES.vote,
    size: 20,
    button: { label: '去投票', mark: 'vote' },
  },
  {
    statuses: [7],
    rate: 'raiseProgressRate',
    label: '目前募集进度',
    picture: STAGE_PICTURES.fundraising,
    size: 20,
    button: { label: '投入', mark: 'putIn' },
  },
  {
    statuses: [13],
    rate: 'executionProgressRate',
    label: '目前执行进度',
    picture: STAGE_PICTURES.execution,
    size: 14,
  },
];

/** Number of full blocks out of ten for a fraction, the filled part of the next block, and the percentage as text. */
export const tenBlocks = (rate: Amount) => {
  const percent = percentOf(rate);
  const whole = Math.floor(percent / 10);
  return { whole, rest: percent / 10 - whole, text: `${formatNumToString(percent)}%` };
};
