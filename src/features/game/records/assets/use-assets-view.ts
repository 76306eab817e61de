import { useState } from 'react';
import type { WeeklyDrawResult } from '../api';
import { useTold } from '../shared/use-told';
import type { RecordView } from './use-record-page';

const START: RecordView & { turn: number } = {
  tab: 'invest',
  type: 'all',
  period: 'week',
  turn: 0,
};

/** What the player has chosen to see of a game's records, for as long as its screen lives. */
export const useAssetsView = () => {
  const [view, setView] = useState(START);
  const [draw, tellDraw] = useTold<WeeklyDrawResult>(view.turn);

  const change = (part: Partial<RecordView>) => {
    const next = { ...view, ...part };
    const isSame = next.tab === view.tab && next.type === view.type && next.period === view.period;
    if (!isSame) setView({ ...next, turn: view.turn + 1 });
  };
  return { view, change, draw, tellDraw };
};

export type AssetsView = ReturnType<typeof useAssetsView>;
