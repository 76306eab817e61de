import type { PageQuery } from '@/core/request/pages';
import { useTranslation } from '@/localisation/i18n';
import {
  getGamePlayerIncomePage,
  getGamePlayerPointPage,
  getGamePlayerRoundPage,
  type IncomeType,
  type RecordPeriod,
  type WeeklyDrawResult,
} from '../api';
import { mapPage } from '../shared/map-page';
import { completeDraw, incomeRecords, pointsRecord, spendingRecord } from './asset-records';
import type { RecordPeriodKey } from './RecordFilters';
import { buildRecordRows } from './record-rows';

export type RecordType = 'all' | 'instantPurchase' | 'weeklyLottery';

/** Selected tab and filters. */
export type RecordView = {
  tab: 'invest' | 'income' | 'points';
  type: RecordType;
  period: RecordPeriodKey;
};

const PERIODS = {
  week: 'WEEK',
  month: 'MONTH',
  all: 'ALL',
} as const satisfies Record<RecordPeriodKey, RecordPeriod>;

const TYPES = {
  all: 'ALL',
  instantPurchase: 'INSTANT_PURCHASE_FEE',
  weeklyLottery: 'WEEKLY_LOTTERY',
} as const satisfies Record<RecordType, 'ALL' | IncomeType>;

type Game = { id: string; name: string };

/**
 * Returns the function that loads a page of records, with a header for each day. `setDraw` receives the
 * latest weekly draw, which is part of the earnings response.
 */
export const useRecordPage = (
  { id: gameId, name: gameName }: Game,
  view: RecordView,
  setDraw: (draw: WeeklyDrawResult | undefined) => void,
) => {
  const { t } = useTranslation('game');
  const words = { t, gameName };
  const period = PERIODS[view.period];

  const readers = {
    invest: async (paging: PageQuery) =>
      mapPage(await getGamePlayerRoundPage({ ...paging, gameId, period }), records =>
        buildRecordRows(records.map(record => spendingRecord(record, words))),
      ),
    income: async (paging: PageQuery) => {
      const type = TYPES[view.type];
      const answer = await getGamePlayerIncomePage({ ...paging, gameId, type, period });
      return mapPage(answer, records => {
        if (answer[1]) setDraw(completeDraw(answer[1].latestWeeklyDraw, records));
        return buildRecordRows(incomeRecords(records, words));
      });
    },
    points: async (paging: PageQuery) =>
      mapPage(await getGamePlayerPointPage({ ...paging, gameId, period: 'ALL' }), records =>
        buildRecordRows(records.map(record => pointsRecord(record, words))),
      ),
  };
  return readers[view.tab];
};
