import type { QelPoolQueueEntry } from '../api';

/** "name(id)". The list of the whole queue shows the id first instead. */
export const userLabel = ({ rechargeNickname, rechargeUserId }: QelPoolQueueEntry) =>
  `${rechargeNickname || '--'}(${rechargeUserId})`;
