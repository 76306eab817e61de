import { useState } from 'react';
import type { WeeklyDrawResult } from '../api';
import { useListSummary } from '../shared/use-list-summary';
import type { RecordView } from './use-record-page';

const START: RecordView & { version: number } = {
  tab: 'invest',
  type: 'all',
  period: 'week',
  version: 0,
};

/** Selected tab and filters, kept while the screen is mounted. `version` counts the changes. */
export const useAssetsView = () => {
  const [view, setView] = useState(START);
  const [draw, setDraw] = useListSummary<WeeklyDrawResult>(view.version);

  const change = (part: Partial<RecordView>) => {
    const next = { ...view, ...part };
    const isSame = next.tab === view.tab && next.type === view.type && next.period === view.period;
    if (!isSame) setView({ ...next, version: view.version + 1 });
  };
  return { view, change, draw, setDraw };
};

export type AssetsView = ReturnType<typeof useAssetsView>;
