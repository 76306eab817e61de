import type { QelPoolOverview } from '../api';

/** Status of a QEL pool; unknown until the pool is loaded. */
export enum QelPoolHealth {
  unknown = 0,
  normal = 1,
  warning = 2,
  arrears = 3,
}

/** A balance equal to the threshold is still normal. */
export const healthOf = (overview?: QelPoolOverview) => {
  if (!overview) return QelPoolHealth.unknown;
  const available = Number(overview.availableAmount);
  if (available < 0) return QelPoolHealth.arrears;
  return available < Number(overview.thresholdAmount)
    ? QelPoolHealth.warning
    : QelPoolHealth.normal;
};
