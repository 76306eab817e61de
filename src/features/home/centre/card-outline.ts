import { Dimensions } from 'react-native';
import { isPad } from '@/ui/decorations/isPad';

export type AccountTab = 'computing' | 'pow';

export const CARD_WIDTH = Dimensions.get('window').width - 32;
export const CARD_HEIGHT = 248;
/** Points for each unit of the drawing, which is 361 wide and 208 high. */
export const SCALE = CARD_WIDTH / 361;
export const TAB_HEIGHT = isPad ? 38 : 38 * SCALE;

const VERTICAL = CARD_HEIGHT / 208;
const STRIP = 33.8542;

type Point = readonly [x: number, y: number];

/** Straight lines between the points; a point with a radius becomes a smooth joint. */
type Corner = readonly [x: number, y: number, radius?: number];

const towards = ([x, y]: Point, [toX, toY]: Point, distance: number): Point => {
  const length = Math.hypot(toX - x, toY - y) || 1;
  const share = Math.min(0.5, distance / length);
  return [x + (toX - x) * share, y + (toY - y) * share];
};

/** The closed way along some corners, in points of the screen. */
const outline = (corners: readonly Corner[], y: (value: number) => number) => {
  const points = corners.map(([x, height]): Point => [x * SCALE, y(height)]);
  const at = (place: number) => points[(place + points.length) % points.length] ?? [0, 0];
  const write = ([x, height]: Point) => `${x.toFixed(2)} ${height.toFixed(2)}`;
  return `${corners
    .map(([, , radius = 0], place) => {
      const corner = at(place);
      const move = place ? 'L' : 'M';
      if (!radius) return `${move}${write(corner)}`;
      const start = towards(corner, at(place - 1), radius * SCALE);
      const end = towards(corner, at(place + 1), radius * SCALE);
      return `${move}${write(start)}Q${write(corner)} ${write(end)}`;
    })
    .join('')}Z`;
};

const onPhone = (y: number) => y * VERTICAL;
const onPad = (y: number) => (y * 38) / STRIP;

/** The raised tab, and the body under it. */
const ACTIVE: Readonly<Record<AccountTab, readonly Corner[]>> = {
  computing: [
    [0, 0, 16],
    [122, 0, 10],
    [133, STRIP, 8],
    [361, STRIP, 16],
    [361, 208, 16],
    [0, 208, 16],
  ],
  pow: [
    [0, 34, 16],
    [119, 34],
    [129.5, 0, 10],
    [287, 0, 10],
    [297, 34],
    [361, 34, 16],
    [361, 208, 16],
    [0, 208, 16],
  ],
};

/** The other tab, which lies behind. */
const INACTIVE: Readonly<Record<AccountTab, readonly Corner[]>> = {
  computing: [
    [119, 0],
    [301, 0, 10],
    [311, STRIP],
    [119, STRIP],
  ],
  pow: [
    [0, 0, 16],
    [146, 0, 10],
    [158, 56],
    [0, 56],
  ],
};

const PAD_BODY = `M16 38H${CARD_WIDTH - 16}Q${CARD_WIDTH} 38 ${CARD_WIDTH} 54V${CARD_HEIGHT - 16}Q${CARD_WIDTH} ${CARD_HEIGHT} ${CARD_WIDTH - 16} ${CARD_HEIGHT}H16Q0 ${CARD_HEIGHT} 0 ${CARD_HEIGHT - 16}V54Q0 38 16 38Z`;

const PAD_TABS: Readonly<Record<AccountTab, readonly Corner[]>> = {
  computing: [
    [0, 0, 16],
    [122, 0, 10],
    [138, 48],
    [0, 48],
  ],
  pow: [
    [119, 34],
    [129.5, 0, 10],
    [287, 0, 10],
    [297, 34],
  ],
};

export const activePath = (active: AccountTab) =>
  isPad ? outline(PAD_TABS[active], onPad) + PAD_BODY : outline(ACTIVE[active], onPhone);

export const inactivePath = (active: AccountTab) =>
  outline(INACTIVE[active], isPad ? onPad : onPhone);
