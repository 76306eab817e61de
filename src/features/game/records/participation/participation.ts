import { toNumber } from '@/core/formats/numbers';
import type { LabelKey } from '@/localisation/i18n';
import type { GameParticipationRecord, ParticipationPeriod } from '../api';

/** In display order. */
export const PERIODS = {
  today: { label: 'game:participation.period.today', period: 'TODAY' },
  week: { label: 'game:participation.period.week', period: 'WEEK' },
  month: { label: 'game:participation.period.month', period: 'MONTH' },
  all: { label: 'game:participation.period.all', period: 'ALL' },
} as const satisfies Record<string, { label: LabelKey; period: ParticipationPeriod }>;

export type PeriodKey = keyof typeof PERIODS;

export type Participation = ReturnType<typeof mapRecord>;

export const mapRecord = (record: GameParticipationRecord) => ({
  id: String(record.gameId),
  name: record.gameName || '-',
  icon: record.avatar || '',
  roundLabel: record.roundNo || '-',
  remainingRounds:
    record.remainingRounds === undefined ? undefined : toNumber(record.remainingRounds),
  cumulativePoints: toNumber(record.cumulativePoints),
  cumulativeIncome: toNumber(record.cumulativeIncome),
  weeklyPoints: toNumber(record.weeklyPoints),
});
