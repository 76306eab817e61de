import type { QelPoolOverview } from '../api';

/** How a pool stands; 0 before that is known. */
export enum QelPoolHealth {
  unknown = 0,
  normal = 1,
  warning = 2,
  arrears = 3,
}

/** As much as the threshold is enough. */
export const healthOf = (overview?: QelPoolOverview) => {
  if (!overview) return QelPoolHealth.unknown;
  const available = Number(overview.availableAmount);
  if (available < 0) return QelPoolHealth.arrears;
  return available < Number(overview.thresholdAmount)
    ? QelPoolHealth.warning
    : QelPoolHealth.normal;
};
