import { toFixedTrim } from '@/core/formats/numbers';
import type { ProjectRecord } from '@/features/trading/api';

/** Percentage of a project's product that is in circulation, such as "33.33%". */
export const circulatingRatio = (project?: Pick<ProjectRecord, 'liquid' | 'total'>) => {
  const ratio = (Number(project?.liquid ?? 0) / Number(project?.total ?? 0)) * 100;
  return `${Number.isFinite(ratio) ? toFixedTrim(ratio) : 0}%`;
};
