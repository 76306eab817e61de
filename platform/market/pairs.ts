import { amount, toNumber, type Amount } from '../ledger/amounts';
import type { World } from '../base/world';

const HOUR_MS = 3_600_000;
const DAY_MS = 24 * HOUR_MS;

/** The product of a project, traded against QEL. */
export type Pair = {
  /** "ZHIX/QEL" */
  name: string;
  /** Around which the price moves. */
  middle: number;
  /** The band of limit prices. */
  lowest: Amount;
  highest: Amount;
  /** What others exchange in a day. */
  daily: number;
  /** How much there may ever be, and which share of it circulates. */
  supply: { most: number; share: number };
  holders: number;
  /** Set to hold the price still from a time on. */
  rest?: { since: number; price: Amount };
};

type Row = readonly [code: string, middle: number, daily: number, most: number, holders: number];

const ROWS: readonly Row[] = [
  ['ZHIX', 12.5, 48_200, 21_000_000, 18_432],
  ['LUMA', 3.184, 126_500, 100_000_000, 9_217],
  ['HAIY', 0.642, 418_000, 500_000_000, 6_105],
  ['FENG', 28.4, 7_350, 8_000_000, 3_988],
  ['YUNS', 1.05, 88_400, 120_000_000, 2_046],
  ['MOXI', 0.086, 35_000, 1_000_000_000, 311],
];

const inBand = (price: number) => amount(price.toFixed(3));

export const seedPairs = (): Pair[] =>
  ROWS.map(([code, middle, daily, most, holders]) => ({
    name: `${code}/QEL`,
    middle,
    lowest: inBand(middle * 0.8),
    highest: inBand(middle * 1.2),
    daily,
    supply: { most, share: 0.38 },
    holders,
  }));

export const productOf = (pair: string) => pair.replace('/QEL', '');

export const projectOf = ({ projects }: World, { name }: Pair) =>
  projects.find(({ code }) => code === productOf(name));

/** From -1 to 1; each pair is at another point of it. */
const wave = ({ holders }: Pair, time: number, period: number) =>
  Math.sin(2 * Math.PI * (time / period + (holders % 17) / 17));

/** The same time always has the same price, so that a day's figures and its orders agree. */
export const priceAt = (pair: Pair, time: number): Amount => {
  if (pair.rest && time >= pair.rest.since) return pair.rest.price;
  const change =
    0.035 * wave(pair, time, 19 * HOUR_MS) +
    0.018 * wave(pair, time, 3.1 * HOUR_MS) +
    0.006 * wave(pair, time, HOUR_MS / 5) +
    0.003 * wave(pair, time, HOUR_MS / 37);
  return inBand(pair.middle * (1 + change));
};

const SAMPLES = 144;

/** What the last 24 hours were like, with what the platform's own people exchanged in them. */
export const dayOf = ({ clock, orders }: World, pair: Pair) => {
  const now = clock.now();
  const price = toNumber(priceAt(pair, now));
  const before = toNumber(priceAt(pair, now - DAY_MS));
  const fills = orders
    .filter(order => order.pair === pair.name)
    .flatMap(order => order.fills)
    .filter(({ time }) => time > now - DAY_MS);
  const seen = Array.from({ length: SAMPLES }, (_, place) =>
    toNumber(priceAt(pair, now - (place * DAY_MS) / SAMPLES)),
  ).concat(fills.map(fill => toNumber(fill.price)));
  const others = pair.daily * (1 + 0.2 * wave(pair, now, 31 * HOUR_MS));
  const own = fills.map(fill => [toNumber(fill.quantity), toNumber(fill.price)] as const);
  const round = (value: number) => Number(value.toFixed(4));
  return {
    currentPrice: price,
    priceChangePercent: round(((price - before) / before) * 100),
    high24h: Math.max(...seen),
    low24h: Math.min(...seen),
    volume24h: round(own.reduce((sum, [quantity]) => sum + quantity, others)),
    turnover24h: round(own.reduce((sum, [quantity, at]) => sum + quantity * at, others * price)),
  };
};
