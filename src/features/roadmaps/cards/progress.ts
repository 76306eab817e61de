import { formatNumToString, type Amount } from '@/core/formats/numbers';
import type { RoadmapListItem } from '../api';
import type { Mark } from '../parts/marks';
import { STAGE_PICTURES, type StagePicture } from '../parts/stage-pictures';
import type { RoadmapStatus } from '../shared/model';

type Row = {
  statuses: readonly RoadmapStatus[];
  rate: keyof RoadmapListItem;
  label: string;
  picture: StagePicture;
  /** Side of a picture in the bar. */
  size: number;
  button?: { label: string; mark: Mark };
};

/** What a card tells of its progress; other statuses have none. */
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
    label: '距离募集完成还差',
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

/** From a fraction: so many whole blocks of ten, the part of the next one, and the text. */
export const tenBlocks = (rate: Amount) => {
  // rounded first, for 0.29 is a little less than 29 %
  const percent = Number(((Number(rate) || 0) * 100).toFixed(6));
  const shown = Math.min(Math.max(percent, 0), 100);
  const whole = Math.floor(shown / 10);
  return { whole, rest: shown / 10 - whole, text: `${formatNumToString(shown)}%` };
};
