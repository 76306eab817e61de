import { toNumber } from '@/core/formats/numbers';
import type { RoundInvestDetail, RoundInvestItem } from '../api';
import { POW } from '../shared/amounts';

const TICKET = 1;
const ITEM = 2;

const sum = (entries: readonly RoundInvestItem[]) =>
  entries.reduce((total, { amount }) => total + toNumber(amount), 0);

/** Splits the spending of a round into tickets and items. Other kinds are ignored. */
export const getInvestBreakdown = (round: RoundInvestDetail | null | undefined) => {
  const details = (round?.details ?? []).filter(Boolean);
  const ticket = details.filter(({ investType }) => investType === TICKET);
  const items = details.filter(({ investType }) => investType === ITEM);
  return {
    ticket,
    items,
    ticketAmount: sum(ticket),
    itemAmount: sum(items),
    unit: details[0]?.assetCode || POW,
  };
};
