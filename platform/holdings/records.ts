import type {
  ComputeAccountDetail,
  TradingAssetRecord,
  UserAssetRecord,
} from '@/features/wallet/api';
import { DAY_MS } from '../base/durations';
import type { World } from '../base/world';
import type { Account } from '../accounts/accounts';
import { times, toNumber, type Amount } from '../ledger/amounts';
import { QEL, type Entry } from '../ledger/ledger';
import { dayOf, priceAt } from '../market/pairs';

const pairOf = ({ pairs }: World, assetCode: string) =>
  pairs.find(({ name }) => name === `${assetCode}/${QEL}`);

/** Value of an asset in QEL; 0 for assets without a market. */
const inQel = (world: World, assetCode: string, held: Amount): Amount => {
  if (assetCode === QEL) return held;
  const pair = pairOf(world, assetCode);
  return pair ? times(held, priceAt(pair, world.clock.now())) : 0n;
};

const projectOf = ({ projects }: World, assetCode: string) =>
  projects.find(({ code }) => code === assetCode);

export const toHolding = (
  world: World,
  { id }: Account,
  assetCode: string,
  isEnglish: boolean,
): UserAssetRecord => {
  const { ledger } = world;
  const project = projectOf(world, assetCode);
  const pair = pairOf(world, assetCode);
  const total = ledger.balance(id, assetCode);
  const available = ledger.available(id, assetCode);
  return {
    id: `${id}-${assetCode}`,
    assetCode,
    assetName: project?.name[isEnglish ? 1 : 0] ?? assetCode,
    assetIcon: project?.icon,
    projectId: project?.id,
    isCreator: project?.memberIds[0] === id,
    valueInQel: Number(toNumber(inQel(world, assetCode, ledger.total(id, assetCode))).toFixed(2)),
    priceChangePercent: pair ? dayOf(world, pair).priceChangePercent : 0,
    totalAmount: toNumber(total),
    availableAmount: toNumber(available),
    frozenAmount: toNumber(total - available),
    canTradingAmount: toNumber(ledger.available(id, assetCode, 'circulation')),
    preOrderAmount: 0,
    isPreorderProject: false,
    assetTotalAmount: toNumber(total),
  };
};

/** Balances of the circulation library. */
export const circulating = (world: World, { id }: Account): TradingAssetRecord[] =>
  world.ledger
    .assets(id)
    .map(assetCode => ({ assetCode, total: world.ledger.balance(id, assetCode, 'circulation') }))
    .filter(({ total }) => total > 0n)
    .map(({ assetCode, total }) => {
      const available = toNumber(world.ledger.available(id, assetCode, 'circulation'));
      return {
        assetCode,
        assetIcon: projectOf(world, assetCode)?.icon,
        totalAmount: toNumber(total),
        availableAmount: available,
        canTradingAmount: available,
        preOrderAmount: 0,
        isPreorderProject: false,
      };
    });

export const computeAccount = ({ ledger }: World, { id }: Account): ComputeAccountDetail => ({
  totalQel: toNumber(ledger.total(id, QEL)),
  assetTotalAmount: toNumber(ledger.balance(id, QEL)),
  assetAvailable: toNumber(ledger.available(id, QEL)),
  tradingTotalAmount: toNumber(ledger.balance(id, QEL, 'circulation')),
  tradingAvailable: toNumber(ledger.available(id, QEL, 'circulation')),
});

/** Total value of all assets in QEL. */
export const worth = (world: World, { id }: Account) =>
  toNumber(
    world.ledger
      .assets(id)
      .reduce((total, asset) => total + inQel(world, asset, world.ledger.total(id, asset)), 0n),
  );

const isToday = ({ clock }: World, { time }: Entry) =>
  clock.write(time).slice(0, 10) === clock.write().slice(0, 10);

/** Sum in QEL. */
const valueOf = (world: World, entries: readonly Entry[]) =>
  toNumber(entries.reduce((total, { asset, change }) => total + inQel(world, asset, change), 0n));

/** Earnings from projects and games in QEL. */
export const profit = (world: World, { id }: Account) => {
  const earned = world.ledger
    .of(id)
    .filter(({ type }) => type === 'projectEarnings' || type === 'gameCashback');
  const until = (time: number) =>
    valueOf(
      world,
      earned.filter(entry => entry.time <= time),
    );
  const now = world.clock.now();
  return {
    todayProfit: valueOf(
      world,
      earned.filter(entry => isToday(world, entry)),
    ),
    cumulativeProfit: until(now),
    /** Cumulative profit of the last 30 days, oldest first. */
    days: Array.from({ length: 30 }, (_, index) => ({
      cumulativeProfit: until(now - (29 - index) * DAY_MS),
    })),
  };
};

/** Value of the project products in the account, and today's change, in QEL. */
export const products = (world: World, { id }: Account) => {
  const entries = world.ledger.of(id).filter(({ asset }) => asset !== QEL);
  return {
    todayTotal: valueOf(world, entries),
    change: valueOf(
      world,
      entries.filter(entry => isToday(world, entry)),
    ),
  };
};
