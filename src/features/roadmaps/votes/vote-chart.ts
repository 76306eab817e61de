import type { RoadmapVoteResult, VoteHolderRates } from '../shared/records';

/** Dimensions of the ring, in points and degrees. */
export const CONFIG = {
  size: 320,
  innerRadius: 30,
  outerRadius: 90,
  /** Gap between two choices. */
  gapAngle: 8,
  /** Gap on either side of the border between the two bands of the ring. */
  tilePadding: 1.5,
  radialPadding: 4,
  /** Distance from the ring to its labels. */
  labelOffset: 35,
};

const CENTRE = CONFIG.size / 2;
const MIDDLE_RADIUS = (CONFIG.innerRadius + CONFIG.outerRadius) / 2;
/** Gap at both ends of a tile, in degrees. */
const TILE_INSET = 0.8;

const CHOICES = [
  { id: 'approve', label: '赞成', color: '#42B271', share: 'agreeRate', split: 'agreeDetail' },
  { id: 'oppose', label: '反对', color: '#FD5749', share: 'disagreeRate', split: 'disagreeDetail' },
  { id: 'abstain', label: '弃权', color: '#3E4453', share: 'giveUpRate', split: 'giveUpDetail' },
] as const;

type Band = readonly [inner: number, outer: number];

const INNER: Band = [CONFIG.innerRadius + CONFIG.radialPadding, MIDDLE_RADIUS - CONFIG.tilePadding];
const OUTER: Band = [MIDDLE_RADIUS + CONFIG.tilePadding, CONFIG.outerRadius - CONFIG.radialPadding];

/** Groups of voters in the order of the list. `tile` is their order in the ring. */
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

/** The three choices with their percentages, in total and by group of voters. */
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

/** 0° is at the top, and angles increase clockwise. */
export const polarToCartesian = (radius: number, degrees: number) => {
  const angle = ((degrees - 90) * Math.PI) / 180;
  return { x: CENTRE + radius * Math.cos(angle), y: CENTRE + radius * Math.sin(angle) };
};

export const getArcPath = ([inner, outer]: Band, start: number, end: number) => {
  const largeArcFlag = end - start <= 180 ? 0 : 1;
  const at = (radius: number, degrees: number) => {
    const { x, y } = polarToCartesian(radius, degrees);
    return [x, y];
  };
  return [
    ...['M', ...at(outer, end)],
    ...['A', outer, outer, 0, largeArcFlag, 0, ...at(outer, start)],
    ...['L', ...at(inner, start)],
    ...['A', inner, inner, 0, largeArcFlag, 1, ...at(inner, end), 'Z'],
  ].join(' ');
};

/** Tiles of a sector, from its start. They are scaled down if they exceed the sector. */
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
      // the gaps of a very thin tile must not be wider than the tile
      const inset = Math.min(TILE_INSET, width / 4);
      return percent > 0
        ? [{ type, color, path: getArcPath(band, from + inset, angle - inset) }]
        : [];
    });
};

/** Minimum angle between two labels, so that they do not overlap. */
const LABEL_DISTANCE = 24;
const ROUNDS = 8;

/** Moves labels apart that are too close on the circle. `angles` must be in ascending order. */
const spread = (angles: readonly number[]) => {
  const spaced = [...angles];
  for (let step = 0; step < ROUNDS * spaced.length && spaced.length > 1; step += 1) {
    const place = step % spaced.length;
    const next = (place + 1) % spaced.length;
    const [one = 0, other = 0] = [spaced[place], spaced[next]];
    const missing = LABEL_DISTANCE - ((((other - one) % 360) + 360) % 360);
    if (missing > 0) {
      spaced[place] = one - missing / 2;
      spaced[next] = other + missing / 2;
    }
  }
  return spaced;
};

/** Sectors of the ring in clockwise order. Choices without votes have none. */
export const sectorsOf = (choices: readonly Choice[]) => {
  const votedChoices = choices.filter(({ percent }) => percent > 0);
  const isOnly = votedChoices.length === 1;
  let angle = isOnly ? -180 : 0;
  const sectors = votedChoices.map(choice => {
    const start = angle;
    const whole = choice.percent * 3.6;
    // the gap is limited to half of a tiny sector
    const sweep = isOnly ? Math.min(whole, 359.99) : whole - Math.min(CONFIG.gapAngle, whole / 2);
    angle += whole;
    return { choice, start, sweep, middle: start + sweep / 2 };
  });
  const labelAngles = spread(sectors.map(({ middle }) => middle));
  return sectors.map(({ choice, start, sweep, middle }, place) => {
    const labelAngle = labelAngles[place] ?? middle;
    return {
      id: choice.id,
      label: choice.label,
      percent: choice.percent,
      color: choice.color,
      path: getArcPath([CONFIG.innerRadius, CONFIG.outerRadius], start, start + sweep),
      tiles: tilesOf(choice, start, sweep),
      labelPoint: polarToCartesian(CONFIG.outerRadius + CONFIG.labelOffset, labelAngle),
      /** Line from the ring to the label. */
      leader: [polarToCartesian(95, middle), polarToCartesian(110, labelAngle)],
    };
  });
};
