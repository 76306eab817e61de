import { Dimensions } from 'react-native';
import { isPad } from '@/ui/decorations/isPad';

export type AccountTab = 'computing' | 'pow';

export const CARD_WIDTH = Dimensions.get('window').width - 32;
export const CARD_HEIGHT = 248;
/** Screen points per unit of the drawing, which is 361 × 208 units large. Its height scales separately. */
export const SCALE = CARD_WIDTH / 361;
export const VERTICAL_SCALE = CARD_HEIGHT / 208;
export const TAB_HEIGHT = isPad ? 38 : 38 * SCALE;

const STRIP = 33.8542;

type Point = readonly [x: number, y: number];

/** Corner of an outline. `radius` is the distance from the corner at which its rounding starts. */
type Corner = readonly [x: number, y: number, radius?: number];

/**
 * Length of the Bézier handles relative to the radius. With this value, a right angle becomes a quarter
 * circle.
 */
const HANDLE = 0.5523;

const moveTowards = ([x, y]: Point, [toX, toY]: Point, distance: number): Point => {
  const share = distance / (Math.hypot(toX - x, toY - y) || 1);
  return [x + (toX - x) * share, y + (toY - y) * share];
};

/** Closed SVG path through the corners, in screen points. */
const outline = (corners: readonly Corner[], y: (value: number) => number) => {
  const at = (place: number): Point => {
    const [x, height] = corners[(place + corners.length) % corners.length] ?? [0, 0];
    return [x, height];
  };
  const write = ([x, height]: Point) => `${(x * SCALE).toFixed(2)} ${y(height).toFixed(2)}`;
  return `${corners
    .map(([, , radius = 0], place) => {
      const corner = at(place);
      const move = place ? 'L' : 'M';
      if (!radius) return `${move}${write(corner)}`;
      const [start, end] = [at(place - 1), at(place + 1)].map(next => ({
        point: moveTowards(corner, next, radius),
        handle: moveTowards(corner, next, radius * (1 - HANDLE)),
      })) as [{ point: Point; handle: Point }, { point: Point; handle: Point }];
      return `${move}${write(start.point)}C${write(start.handle)} ${write(end.handle)} ${write(end.point)}`;
    })
    .join('')}Z`;
};

const onPhone = (y: number) => y * VERTICAL_SCALE;
const onPad = (y: number) => (y * 38) / STRIP;

/** Active tab with the card body below it. */
const ACTIVE: Readonly<Record<AccountTab, readonly Corner[]>> = {
  computing: [
    [0, 0, 16],
    [122, 0, 8.97],
    [132, STRIP, 5.98],
    [361, STRIP, 16],
    [361, 208, 16],
    [0, 208, 16],
  ],
  pow: [
    [0, 34, 16],
    [119, 34],
    [129.53, 0, 8.8],
    [287.14, 0, 8.9],
    [297, 34],
    [361, 34, 16],
    [361, 208, 16],
    [0, 208, 16],
  ],
};

/** Inactive tab, drawn behind the card. */
const INACTIVE: Readonly<Record<AccountTab, readonly Corner[]>> = {
  computing: [
    [119, 0],
    [301, 0, 8.97],
    [311, STRIP],
    [119, STRIP],
  ],
  pow: [
    [0, 0, 16],
    [147.74, 0, 10],
    [158, 56],
    [0, 56],
  ],
};

/** On tablets the body has fixed measures, and the tab is a separate path that ends inside of it. */
const PAD_BODY = `M16 38H${CARD_WIDTH - 16}A16 16 0 0 1 ${CARD_WIDTH} 54V${CARD_HEIGHT - 16}A16 16 0 0 1 ${CARD_WIDTH - 16} ${CARD_HEIGHT}H16A16 16 0 0 1 0 ${CARD_HEIGHT - 16}V54A16 16 0 0 1 16 38Z`;
const INTO_BODY = (54 * STRIP) / 38;

const PAD_TABS: Readonly<Record<AccountTab, readonly Corner[]>> = {
  computing: [
    [0, 0, 16 / SCALE],
    [122, 0, 8.97],
    [138, INTO_BODY],
    [0, INTO_BODY],
  ],
  pow: [
    [119, 34],
    [129.53, 0, 8.8],
    [287.14, 0, 8.9],
    [297, 34],
  ],
};

export const activePath = (active: AccountTab) =>
  isPad ? outline(PAD_TABS[active], onPad) + PAD_BODY : outline(ACTIVE[active], onPhone);

export const inactivePath = (active: AccountTab) =>
  outline(INACTIVE[active], isPad ? onPad : onPhone);
