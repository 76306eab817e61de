import { toNumber } from '@/core/formats/numbers';
import type { MetricEntry, MetricHistoryRecord, MetricRoundRecord } from '../api';
import { formatServerTime } from '../shared/times';

/** Colours by position, repeated. */
const METRIC_COLORS = ['#8B5CF6', '#3B82F6', '#10B981', '#F59E0B', '#FC5C65', '#8B5CF6'];

export type MetricItem = {
  id: string;
  name: string;
  score: number;
  weight: number;
  color: string;
};

export type MetricRound = {
  id: string;
  /** Name of the game. */
  name: string;
  round: string;
  time: string;
  /** 1 is the best rank. */
  rank?: number | null;
  score: number;
  /** In the order of the server; incomplete for rounds of the history. */
  metrics: MetricItem[];
  /** Number of all metrics of the round. */
  metricCount?: number | null;
};

/** Cuts a name to `maxLength` characters, including the ellipsis. */
export const shorten = (name: string, maxLength: number) => {
  const letters = [...name];
  return letters.length > maxLength ? `${letters.slice(0, maxLength - 1).join('')}…` : name;
};

const placeOf = ({ sort }: MetricEntry) => sort ?? Infinity;

export const mapMetricItems = (entries: readonly MetricEntry[] | null | undefined): MetricItem[] =>
  (entries ?? [])
    .filter(Boolean)
    .sort((one, other) => (placeOf(one) === placeOf(other) ? 0 : placeOf(one) - placeOf(other)))
    .map(({ metricId, metricKey, name, score, weight }, place) => ({
      id: String(metricId || metricKey),
      name: name || '-',
      score: toNumber(score),
      weight: toNumber(weight),
      color: METRIC_COLORS[place % METRIC_COLORS.length] ?? '',
    }));

/** "2026-05-01 20:00 - 20:15" */
export const formatRoundTime = (start?: string | null, end?: string | null) => {
  const from = formatServerTime(start, 'YYYY-MM-DD HH:mm');
  const to = formatServerTime(end, from ? 'HH:mm' : 'YYYY-MM-DD HH:mm');
  return [from, to].filter(Boolean).join(' - ') || '-';
};

const mapRound = (record: MetricRoundRecord | MetricHistoryRecord, name: string) => ({
  id: String(record.roundId),
  name,
  round: record.roundNo || '-',
  time: formatRoundTime(record.startTime, record.endTime),
  rank: record.rank,
  score: toNumber(record.overallScore),
});

export const mapMetricRound = (record: MetricRoundRecord): MetricRound => {
  const metrics = mapMetricItems(record.metrics);
  return { ...mapRound(record, record.gameName || '-'), metrics, metricCount: metrics.length };
};

export const mapMetricHistoryRound = (
  record: MetricHistoryRecord,
  gameName: string,
): MetricRound => ({
  ...mapRound(record, gameName),
  metrics: mapMetricItems(record.metricsPreview),
  metricCount: record.metricCount,
});

export const countMetrics = ({ metricCount, metrics }: MetricRound) =>
  metricCount ?? metrics.length;

/** Sorts by weight, descending. Metrics of the same weight keep their order. */
export const byWeight = (metrics: readonly MetricItem[]) =>
  [...metrics].sort((one, other) => other.weight - one.weight);

const MAX_TAGS = 6;

/** Metrics shown on a history card, and whether there are more. */
export const previewMetrics = (round: MetricRound) => {
  const count = countMetrics(round);
  const hasMore = count > MAX_TAGS || count > round.metrics.length;
  return { hasMore, shown: byWeight(round.metrics).slice(0, hasMore ? MAX_TAGS - 1 : MAX_TAGS) };
};
