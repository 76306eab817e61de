import type { QelPoolQueueEntry } from '../api';

/** The track names the person first, the list of the whole queue the id. */
export const userLabel = ({ rechargeNickname, rechargeUserId }: QelPoolQueueEntry) =>
  `${rechargeNickname || '--'}(${rechargeUserId})`;
