import type { Amount } from '@/core/formats/numbers';
import type { RoadmapRecord } from '../shared/records';

/** Texts about the first and the second shortfall. */
const FIRST = {
  alert: '首次募集未达标，决策投票进行中',
  title: '首次募集失败情况',
  rate: '首次募集完成率',
};
const SECOND = {
  alert: '二次募集未达标，决策投票进行中',
  title: '二次募集失败情况',
  rate: '二次募集完成率',
};

export const shortfallTexts = (status: number) => (status === 10 ? FIRST : SECOND);

const clamp = (percent: number) => Math.min(100, Math.max(0, percent));

/** Percentages of the target: the amount raised, the amount needed for success, and the gap between them. */
export const shortfallFigures = (detail: RoadmapRecord, progressRate: Amount) => {
  const target = Number(detail.targetQelAmount ?? 0);
  const standard = Number(detail.targetFundAmount ?? 0) || target;
  const line = target > 0 ? (standard / target) * 100 : 0;
  const raised = Math.min(100, Number(progressRate ?? 0));
  return {
    standard,
    raised: clamp(raised),
    line: clamp(line),
    gap: `${(line - raised).toFixed(1)}%`,
  };
};
