import { amount, toNumber, type Amount } from '../ledger/amounts';
import { DAY_MS, HOUR_MS } from '../base/durations';
import type { World } from '../base/world';

/** Market of a project's product against QEL. */
export type Pair = {
  /** "ZHIX/QEL" */
  name: string;
  averagePrice: number;
  /** Range of limit prices. */
  lowest: Amount;
  highest: Amount;
  /** Volume that other users trade per day. */
  dailyVolume: number;
  /** Maximum supply, and the share of it in circulation. */
  supply: { maximum: number; share: number };
  holders: number;
  /** Fixed price from a point in time on, set by the controls. */
  fixed?: { since: number; price: Amount };
};

type Row = readonly [
  code: string,
  averagePrice: number,
  dailyVolume: number,
  maxSupply: number,
  holders: number,
];

const ROWS: readonly Row[] = [
  ['ZHIX', 12.5, 48_200, 21_000_000, 18_432],
  ['LUMA', 3.184, 126_500, 100_000_000, 9_217],
  ['HAIY', 0.642, 418_000, 500_000_000, 6_105],
  ['FENG', 28.4, 7_350, 8_000_000, 3_988],
  ['YUNS', 1.05, 88_400, 120_000_000, 2_046],
  ['MOXI', 0.086, 35_000, 1_000_000_000, 311],
];

const roundPrice = (price: number) => amount(price.toFixed(3));

export const seedPairs = (): Pair[] =>
  ROWS.map(([code, averagePrice, dailyVolume, maxSupply, holders]) => ({
    name: `${code}/QEL`,
    averagePrice,
    lowest: roundPrice(averagePrice * 0.8),
    highest: roundPrice(averagePrice * 1.2),
    dailyVolume,
    supply: { maximum: maxSupply, share: 0.38 },
    holders,
  }));

export const productOf = (pair: string) => pair.replace('/QEL', '');

export const projectOf = ({ projects }: World, { name }: Pair) =>
  projects.find(({ code }) => code === productOf(name));

/** Sine wave from -1 to 1, with a different phase for each pair. */
const wave = ({ holders }: Pair, time: number, period: number) =>
  Math.sin(2 * Math.PI * (time / period + (holders % 17) / 17));

/** Simulated price. It only depends on the time, so that statistics and orders are consistent. */
export const priceAt = (pair: Pair, time: number): Amount => {
  if (pair.fixed && time >= pair.fixed.since) return pair.fixed.price;
  const change =
    0.035 * wave(pair, time, 19 * HOUR_MS) +
    0.018 * wave(pair, time, 3.1 * HOUR_MS) +
    0.006 * wave(pair, time, HOUR_MS / 5) +
    0.003 * wave(pair, time, HOUR_MS / 37);
  return roundPrice(pair.averagePrice * (1 + change));
};

const SAMPLES = 144;

/** Statistics of the last 24 hours, including the orders on this platform. */
export const dayOf = ({ clock, orders }: World, pair: Pair) => {
  const now = clock.now();
  const price = toNumber(priceAt(pair, now));
  const before = toNumber(priceAt(pair, now - DAY_MS));
  const fills = orders
    .filter(order => order.pair === pair.name)
    .flatMap(order => order.fills)
    .filter(({ time }) => time > now - DAY_MS);
  const prices = Array.from({ length: SAMPLES }, (_, index) =>
    toNumber(priceAt(pair, now - (index * DAY_MS) / SAMPLES)),
  ).concat(fills.map(fill => toNumber(fill.price)));
  const others = pair.dailyVolume * (1 + 0.2 * wave(pair, now, 31 * HOUR_MS));
  const own = fills.map(fill => [toNumber(fill.quantity), toNumber(fill.price)] as const);
  const round = (value: number) => Number(value.toFixed(4));
  return {
    currentPrice: price,
    priceChangePercent: round(((price - before) / before) * 100),
    high24h: Math.max(...prices),
    low24h: Math.min(...prices),
    volume24h: round(own.reduce((sum, [quantity]) => sum + quantity, others)),
    turnover24h: round(own.reduce((sum, [quantity, at]) => sum + quantity * at, others * price)),
  };
};
