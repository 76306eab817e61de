import type { RoadmapVoteResult, VoteHolderRates } from '../api';

/** The ring of a vote's result, in points and degrees. */
export const CONFIG = {
  size: 320,
  innerRadius: 30,
  outerRadius: 90,
  /** Between two choices. */
  gapAngle: 8,
  /** Between the two bands of the ring. */
  tilePadding: 1.5,
  radialPadding: 4,
  /** From the ring to the words beside it. */
  labelOffset: 35,
};

const CENTRE = CONFIG.size / 2;
const MIDDLE_RADIUS = (CONFIG.innerRadius + CONFIG.outerRadius) / 2;
/** Degrees that a tile leaves free at both ends. */
const TILE_INSET = 0.8;

const CHOICES = [
  { id: 'approve', label: '赞成', color: '#42B271', share: 'agreeRate', split: 'agreeDetail' },
  { id: 'oppose', label: '反对', color: '#FD5749', share: 'disagreeRate', split: 'disagreeDetail' },
  { id: 'abstain', label: '弃权', color: '#3E4453', share: 'giveUpRate', split: 'giveUpDetail' },
] as const;

type Band = readonly [inner: number, outer: number];

const INNER: Band = [CONFIG.innerRadius + CONFIG.radialPadding, MIDDLE_RADIUS - CONFIG.tilePadding];
const OUTER: Band = [MIDDLE_RADIUS + CONFIG.tilePadding, CONFIG.outerRadius - CONFIG.radialPadding];

/** Who votes, in the order of the list. `tile` is the place in the ring. */
const HOLDERS = [
  { type: 'institution', label: '机构', color: '#3BA7E4', rate: 'orgRate', tile: 3, band: OUTER },
  { type: 'project', label: '项目', color: '#FDEC7C', rate: 'projectRate', tile: 1, band: OUTER },
  {
    type: 'directUser',
    label: '用户直接投票',
    color: '#885BFF',
    rate: 'userRate',
    tile: 0,
    band: INNER,
  },
  {
    type: 'otherHolders',
    label: '其他持有者',
    color: '#66D193',
    rate: 'otherRate',
    tile: 2,
    band: INNER,
  },
] as const;

export type ChoiceId = (typeof CHOICES)[number]['id'];

const rounded = (percent: number) => Number(percent.toFixed(2));

const holdersOf = (rates: VoteHolderRates | null | undefined) =>
  HOLDERS.map(holder => ({ ...holder, percent: Number(rates?.[holder.rate] ?? 0) * 100 }));

/** The three choices with their percentages, and who made each. */
export const choicesOf = (result: RoadmapVoteResult | undefined) =>
  CHOICES.map(({ id, label, color, share, split }) => ({
    id,
    label,
    color,
    percent: rounded(Math.min(1, Number(result?.[share] ?? 0)) * 100),
    holders: holdersOf(result?.[split]),
  }));

export type Choice = ReturnType<typeof choicesOf>[number];

export const percentText = (percent: number) => `${rounded(percent)}%`;

/** Zero degrees are at the top, and they grow clockwise. */
export const polarToCartesian = (radius: number, degrees: number) => {
  const angle = ((degrees - 90) * Math.PI) / 180;
  return { x: CENTRE + radius * Math.cos(angle), y: CENTRE + radius * Math.sin(angle) };
};

export const getArcPath = ([inner, outer]: Band, start: number, end: number) => {
  const far = end - start <= 180 ? 0 : 1;
  const at = (radius: number, degrees: number) => {
    const { x, y } = polarToCartesian(radius, degrees);
    return [x, y];
  };
  return [
    ...['M', ...at(outer, end)],
    ...['A', outer, outer, 0, far, 0, ...at(outer, start)],
    ...['L', ...at(inner, start)],
    ...['A', inner, inner, 0, far, 1, ...at(inner, end), 'Z'],
  ].join(' ');
};

/** Fills the sector from its start; more than it can hold is scaled to fit. */
const tilesOf = ({ holders }: Choice, start: number, sweep: number) => {
  const sum = holders.reduce((whole, { percent }) => whole + percent * 3.6, 0);
  const scale = sum > sweep ? sweep / sum : 1;
  let angle = start;
  return [...holders]
    .sort((one, other) => one.tile - other.tile)
    .flatMap(({ type, color, percent, band }) => {
      const from = angle;
      const width = percent * 3.6 * scale;
      angle += width;
      // a very thin tile is drawn thinner, not inside out
      const inset = Math.min(TILE_INSET, width / 4);
      return percent > 0
        ? [{ type, color, path: getArcPath(band, from + inset, angle - inset) }]
        : [];
    });
};

/** Degrees between the words of two choices, so that neither covers the other. */
const WORDS_APART = 24;
const ROUNDS = 8;

/** Pushes neighbours on a circle apart that stand too near; the angles grow from one to the next. */
const spread = (angles: readonly number[]) => {
  const spaced = [...angles];
  for (let step = 0; step < ROUNDS * spaced.length && spaced.length > 1; step += 1) {
    const place = step % spaced.length;
    const next = (place + 1) % spaced.length;
    const [one = 0, other = 0] = [spaced[place], spaced[next]];
    const missing = WORDS_APART - ((((other - one) % 360) + 360) % 360);
    if (missing > 0) {
      spaced[place] = one - missing / 2;
      spaced[next] = other + missing / 2;
    }
  }
  return spaced;
};

/** The sectors of the ring, clockwise, for the choices that somebody made. */
export const sectorsOf = (choices: readonly Choice[]) => {
  const made = choices.filter(({ percent }) => percent > 0);
  const isOnly = made.length === 1;
  let angle = isOnly ? -180 : 0;
  const sectors = made.map(choice => {
    const start = angle;
    const whole = choice.percent * 3.6;
    // the gap takes at most half of a tiny share
    const sweep = isOnly ? Math.min(whole, 359.99) : whole - Math.min(CONFIG.gapAngle, whole / 2);
    angle += whole;
    return { choice, start, sweep, middle: start + sweep / 2 };
  });
  const words = spread(sectors.map(({ middle }) => middle));
  return sectors.map(({ choice, start, sweep, middle }, place) => {
    const aside = words[place] ?? middle;
    return {
      id: choice.id,
      label: choice.label,
      percent: choice.percent,
      color: choice.color,
      path: getArcPath([CONFIG.innerRadius, CONFIG.outerRadius], start, start + sweep),
      tiles: tilesOf(choice, start, sweep),
      words: polarToCartesian(CONFIG.outerRadius + CONFIG.labelOffset, aside),
      leader: [polarToCartesian(95, middle), polarToCartesian(110, aside)],
    };
  });
};
