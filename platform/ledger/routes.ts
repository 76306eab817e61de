/*
 * Answers requests for ledger pages and for sums of income and expense, computed from the ledger's
 * entries at the time of the request. For a page, the entries first get their running balances and
 * are put newest first; the filters for type, period or business id come next, and the page is cut
 * last. The order matters: a filtered line must still show the balance that includes the entries
 * hidden by the filter. The sums need no balances and read the ledger directly.
 */
import type { AssetLedgerRecord, PowLedgerRecord } from '@/features/wallet/api';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { amount, toNumber, type Amount } from './amounts';
import { BUSINESS_TYPES, businessNumber, isInternal } from './business-types';
import { QEL, type Entry } from './ledger';

type EntryWithBalance = Entry & { remaining: Amount };

/** The user's entries with the balance after each, newest first. */
const entriesOf = (
  { world, account }: Call,
  isIncluded: (asset: string) => boolean,
): EntryWithBalance[] => {
  // One running total per asset, so a list with several assets can be handled in a single pass;
  // both libraries count towards the same total. The entries must arrive oldest first: changes of
  // 100 and then -30 give 100 and 70, which the reversal turns into 70, 100.
  const balances = new Map<string, Amount>();
  return world.ledger
    .of(account.id)
    .filter(({ asset }) => isIncluded(asset))
    .map(entry => {
      const remaining = (balances.get(entry.asset) ?? 0n) + entry.change;
      balances.set(entry.asset, remaining);
      return { ...entry, remaining };
    })
    .reverse();
};

/** Optional filter; undefined if the field is missing or empty. */
const optional = ({ fields }: Call, name: string) => {
  const value = fields[name];
  return value === undefined || value === null || value === '' ? undefined : String(value);
};

/**
 * Times are compared as text in the form that clock.write produces, so startTime and endTime must
 * have that form too. Both limits are inclusive, and a missing one leaves its side open.
 */
const isInPeriod = (call: Call) => {
  const [start, end] = [optional(call, 'startTime'), optional(call, 'endTime')];
  return ({ time }: Entry) => {
    const written = call.world.clock.write(time);
    return (!start || written >= start) && (!end || written <= end);
  };
};

const describe = ({ isEnglish }: Call, { description, type }: Entry) =>
  description ?? BUSINESS_TYPES[type].names[isEnglish ? 1 : 0];

export const ledgerRoutes = ({ post }: Api) => {
  const qelPage = (call: Call) => {
    const [type, businessId] = [optional(call, 'businessType'), optional(call, 'businessId')];
    const isIncluded = isInPeriod(call);
    const lines = entriesOf(call, asset => asset === QEL).filter(
      line =>
        isIncluded(line) &&
        (!type || String(businessNumber(line.type, false)) === type) &&
        (!businessId || line.businessId === businessId),
    );
    const page = pageOf(call, lines);
    return {
      ...page,
      records: page.records.map((line): AssetLedgerRecord => ({
        id: line.id,
        businessId: line.businessId,
        businessType: businessNumber(line.type, false),
        businessDescription: describe(call, line),
        changeAmount: toNumber(line.change),
        remaningAmount: toNumber(line.remaining),
        serviceFee: line.fee ?? null,
        createTime: call.world.clock.write(line.time),
      })),
    };
  };
  post('/user/assets/detail/page', qelPage);
  post('/wholesaler/page', qelPage);

  post('/user/assets/detail/stat/inOut', call => {
    const { businessTypes } = call.fields;
    // A missing or empty list means no filter, rather than a filter that matches nothing.
    const types = Array.isArray(businessTypes) && businessTypes.length ? businessTypes : undefined;
    const isIncluded = isInPeriod(call);
    const changes = call.world.ledger
      .of(call.account.id)
      .filter(
        entry =>
          entry.asset === QEL &&
          !isInternal(entry.type) &&
          isIncluded(entry) &&
          (!types || types.map(Number).includes(businessNumber(entry.type, false))),
      )
      .map(({ change }) => change);
    // The comparison reads as (change > 0n) === (sign > 0). Expenses are multiplied by -1, so both
    // sums are positive or 0: changes of 100, -30 and -20 give an inAmount of 100 and an outAmount
    // of 50.
    const sum = (sign: 1 | -1) =>
      toNumber(
        changes.reduce(
          (total, change) => (change > 0n === sign > 0 ? total + change * BigInt(sign) : total),
          amount(0),
        ),
      );
    return { inAmount: sum(1), outAmount: sum(-1) };
  });

  post('/user/assets/pow/detail/page', call => {
    const [code, type] = [optional(call, 'assetCode'), optional(call, 'businessType')];
    // Asking for QEL as the assetCode gives an empty page, because the first condition has already
    // excluded it.
    const lines = entriesOf(call, asset => asset !== QEL && (!code || asset === code)).filter(
      line => !type || String(businessNumber(line.type, true)) === type,
    );
    const page = pageOf(call, lines);
    return {
      ...page,
      records: page.records.map((line): PowLedgerRecord => ({
        id: line.id,
        assetsCode: line.asset,
        businessType: businessNumber(line.type, true),
        businessId: line.businessId,
        businessDesc: describe(call, line),
        changeAmount: toNumber(line.change),
        remainingAmount: toNumber(line.remaining),
        createTime: call.world.clock.write(line.time),
      })),
    };
  });
};
