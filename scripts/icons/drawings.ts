import { around, box, circle, line, polygon } from './shapes';

/** Shapes by the way they are drawn: as lines, filled, or cut out of what is filled. */
export type Drawing = {
  /** What the icon shows of its drawing: x, y, width and height. */
  view?: [number, number, number, number];
  /** Width of all lines. Icons that appear very small have stronger ones. */
  line?: number;
  color?: string;
  opacity?: number;
  lines?: string;
  filled?: string;
  cut?: string;
  hole?: string;
  /** Further markup, in front of the rest. */
  more?: string;
  upsideDown?: boolean;
};

const HEART =
  'M12 20.4C9 18.4 2.3 14 2.3 8.6C2.3 5.6 4.6 3.3 7.4 3.3C9.4 3.3 11.1 4.4 12 6C12.9 4.4 14.6 3.3 16.6 3.3C19.4 3.3 21.7 5.6 21.7 8.6C21.7 14 15 18.4 12 20.4Z';
const STAR = polygon(1, ...around(12, 12.9, 5, 10.8, 5.2));
const THUMB =
  'M7 10.8L10.7 3.1C12.6 3.1 14 4.4 14 6.3V9.3H18.9C20.4 9.3 21.5 10.6 21.2 12.1L19.9 18.8C19.7 20 18.7 20.8 17.5 20.8H7Z';
const CUFF = 'M7 10.8V20.8H4.6A1.8 1.8 0 0 1 2.8 19V12.6A1.8 1.8 0 0 1 4.6 10.8Z';
const BUBBLE =
  'M6.2 3.6H17.8A3.4 3.4 0 0 1 21.2 7V14A3.4 3.4 0 0 1 17.8 17.4H11.6L7.2 20.8V17.4H6.2A3.4 3.4 0 0 1 2.8 14V7A3.4 3.4 0 0 1 6.2 3.6Z';
const RING = circle(12, 12, 9.3);
const HEAD = circle(12, 8, 4.3);
const TORCH = polygon(
  1.2,
  [6.5, 7],
  [17.5, 7],
  [17.5, 10],
  [14.9, 13],
  [14.9, 21.6],
  [9.1, 21.6],
  [9.1, 13],
  [6.5, 10],
);
const CORNERS =
  'M2.9 8V5.9A3 3 0 0 1 5.9 2.9H8M16 2.9H18.1A3 3 0 0 1 21.1 5.9V8M21.1 16V18.1A3 3 0 0 1 18.1 21.1H16M8 21.1H5.9A3 3 0 0 1 2.9 18.1V16';
const disc = (color: string, glyph: string): Drawing => ({
  filled: circle(12, 12, 11.1),
  color,
  more: glyph,
  view: [0, 0, 24, 24],
});

/** Most icons stand on one grid of 24 by 24; those with a view of their own fill it to the edge. */
export const DRAWINGS = {
  // directions
  'left-arrow': {
    view: [0, 0, 8, 14.37],
    line: 1.7,
    lines: line([7.05, 0.98], [0.9, 7.185], [7.05, 13.39]),
  },
  'right-arrow': {
    view: [0, 0, 7.66, 12.75],
    line: 1.6,
    color: '#FFFFFF',
    lines: line([1.05, 0.9], [6.55, 6.375], [1.05, 11.85]),
  },
  rightArrow: {
    view: [0, 0, 14, 11],
    line: 1.5,
    lines: line([0.9, 5.5], [12.9, 5.5]) + line([8.6, 1.1], [13, 5.5], [8.6, 9.9]),
  },
  up: {
    view: [4, 3, 16, 18],
    line: 2.2,
    lines: line([12, 19.6], [12, 4.6]) + line([5.6, 11], [12, 4.6], [18.4, 11]),
  },
  down: {
    view: [4, 3, 16, 18],
    line: 2.2,
    lines: line([12, 4.4], [12, 19.4]) + line([5.6, 13], [12, 19.4], [18.4, 13]),
  },

  // closing
  close: {
    view: [0, 0, 12, 12],
    line: 1.5,
    color: '#FFFFFF',
    lines: line([1.1, 1.1], [10.9, 10.9]) + line([10.9, 1.1], [1.1, 10.9]),
  },
  close2: {
    view: [0, 0, 24, 24],
    lines: line([8.4, 8.4], [15.6, 15.6]) + line([15.6, 8.4], [8.4, 15.6]),
    more: '<circle cx="12" cy="12" r="11.1" fill="none" stroke="#E9E8EB" stroke-width="1.7"/>',
  },
  close3: {
    view: [0, 0, 24, 24],
    line: 1.8,
    lines: line([6, 6], [18, 18]) + line([18, 6], [6, 18]),
  },

  // showing and hiding
  view: {
    view: [0, 0, 12, 8.25],
    line: 1.1,
    color: '#08080A',
    opacity: 0.96,
    lines:
      'M.6 4.125C1.8 2 3.7.6 6 .6C8.3 .6 10.2 2 11.4 4.125C10.2 6.25 8.3 7.65 6 7.65C3.7 7.65 1.8 6.25 .6 4.125Z' +
      circle(6, 4.125, 1.6),
  },
  hide: {
    view: [0, 0, 16, 16],
    line: 1.45,
    lines:
      'M.8 6.4C2.4 9 4.9 10.7 8 10.7C11.1 10.7 13.6 9 15.2 6.4' +
      line([5.7, 10.4], [4.9, 12.8]) +
      line([10.3, 10.4], [11.1, 12.8]) +
      line([2.6, 8.7], [1.2, 10.4]) +
      line([13.4, 8.7], [14.8, 10.4]),
  },

  // articles
  like: { lines: THUMB + CUFF },
  like2: {
    filled:
      'M8.9 10.9L12 3.1C13.4 3.5 14 4.7 14 6.3V9.3H18.9C20.4 9.3 21.5 10.6 21.2 12.1L19.9 18.8C19.7 20 18.7 20.8 17.5 20.8H8.9Z' +
      box(2.9, 10.9, 2.6, 9.9, 0.8),
  },
  unlike: { lines: THUMB + CUFF, upsideDown: true },
  star: { lines: STAR },
  star2: { filled: STAR },
  comment: {
    lines: BUBBLE,
    filled: circle(8, 10.6, 0.35) + circle(12, 10.6, 0.35) + circle(16, 10.6, 0.35),
  },
  commentList: { lines: BUBBLE + line([7.4, 8.6], [16.6, 8.6]) + line([7.4, 12.6], [13, 12.6]) },
  share2: {
    lines:
      circle(5.9, 12, 2.9) +
      circle(17.6, 5.2, 2.9) +
      circle(17.6, 18.8, 2.9) +
      line([8.4, 10.5], [15.1, 6.7]) +
      line([8.4, 13.5], [15.1, 17.3]),
  },
  more: { filled: circle(4.4, 12, 1.1) + circle(12, 12, 1.1) + circle(19.6, 12, 1.1) },
  publish: {
    lines:
      polygon(1, [3.4, 20.6], [4.4, 15.6], [16.2, 3.8], [20.2, 7.8], [8.4, 19.6]) +
      line([13.4, 6.6], [17.4, 10.6]) +
      line([14, 20.6], [20.6, 20.6]),
  },
  topic: {
    line: 2.3,
    lines:
      line([9.6, 3], [7.2, 21]) +
      line([16.8, 3], [14.4, 21]) +
      line([3.6, 8.6], [20.8, 8.6]) +
      line([3.2, 15.4], [20.4, 15.4]),
  },
  officialBadge: {
    color: '#885BFF',
    filled: polygon(2.2, ...around(12, 12, 8, 10.6, 9)),
    more: '<path d="M7.7 12.3 10.7 15.2 16.4 9.200" fill="none" stroke="white" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/>',
  },
  report: { lines: RING + line([12, 7], [12, 12.8]), filled: circle(12, 16.5, 0.4) },
  'un-recommend': {
    lines:
      line([3, 5], [20.8, 5]) +
      line([3, 11.6], [11.6, 11.6]) +
      line([3, 18.2], [9, 18.2]) +
      line([17.2, 10.6], [17.2, 20.2]) +
      line([13.6, 16.6], [17.2, 20.2], [20.8, 16.6]),
  },
  block: { lines: RING + line([5.5, 5.5], [18.5, 18.5]) },

  // sharing targets
  wechat: disc('#2DC100', ''),
  weibo: disc('#E6162D', ''),
  link: disc('#885BFF', ''),

  // lists, forms and actions
  search: { lines: circle(10.8, 10.8, 8) + line([16.7, 16.7], [21.2, 21.2]) },
  filter: {
    lines: polygon(1.4, [2.7, 3.8], [21.3, 3.8], [14.4, 12.4], [14.4, 18], [9.6, 21], [9.6, 12.4]),
  },
  date: {
    lines:
      box(3, 4.6, 18, 16.4, 3.2) +
      line([3, 10], [21, 10]) +
      line([8, 2.4], [8, 6.4]) +
      line([16, 2.4], [16, 6.4]),
  },
  order: {
    lines:
      box(4.2, 2.6, 15.6, 18.8, 3) +
      line([8.4, 8], [15.6, 8]) +
      line([8.4, 12.2], [15.6, 12.2]) +
      line([8.4, 16.4], [12.4, 16.4]),
  },
  detail: {
    line: 2.1,
    lines: line([8.6, 4.8], [21, 4.8]) + line([8.6, 12], [21, 12]) + line([8.6, 19.2], [21, 19.2]),
    filled: circle(3.4, 4.8, 0.4) + circle(3.4, 12, 0.4) + circle(3.4, 19.2, 0.4),
  },
  lock: {
    lines:
      box(4, 10, 16, 11.2, 3) +
      'M7.6 10V7.2A4.4 4.4 0 0 1 16.4 7.2V10' +
      line([12, 14.4], [12, 16.8]),
  },
  empty: { lines: RING },
  selected: { view: [0, 0, 10, 7.7], line: 1.6, lines: line([1, 4], [3.9, 6.7], [9, 1]) },
  delete: {
    lines:
      line([3, 5.8], [21, 5.8]) +
      'M8.4 5.8V4.6A1.8 1.8 0 0 1 10.2 2.8H13.8A1.8 1.8 0 0 1 15.6 4.6V5.8' +
      'M5 5.8L5.9 18.700A2.700 2.700 0 0 0 8.6 21.200H15.400A2.700 2.700 0 0 0 18.100 18.700L19 5.800' +
      line([10, 10.6], [10, 16.4]) +
      line([14, 10.6], [14, 16.4]),
  },
  clean: { lines: RING },
  refresh: { lines: 'M20.6 8.4A9.3 9.3 0 1 0 21.3 12' + line([21, 3.4], [21, 8.6], [15.8, 8.6]) },
  copy: {
    line: 1.9,
    lines:
      box(8, 8, 13, 13.2, 2.8) +
      'M4.6 16H4.5A1.7 1.7 0 0 1 2.8 14.3V5.6A2.800 2.800 0 0 1 5.600 2.800H14.300A1.700 1.700 0 0 1 16 4.500',
  },
  add: { line: 2, lines: line([12, 3], [12, 21]) + line([3, 12], [21, 12]) },
  enjoy: { lines: HEART },
  enjoy2: { filled: HEART },
  notice: { lines: RING },
  message: {
    view: [0, 0, 19.5, 23.61],
    line: 1.8,
    lines:
      'M1.9 17.8C3.3 16.2 3.7 14.400 3.700 11.900V9.200A6.050 6.050 0 0 1 15.800 9.200V11.900C15.800 14.400 16.200 16.200 17.600 17.800Z' +
      line([9.75, 1], [9.75, 3]) +
      'M7.2 21.300C8.600 22.900 10.900 22.900 12.300 21.300',
  },
  menu: {
    view: [0, 0, 22, 16],
    line: 1.9,
    lines:
      line([1.1, 1.3], [20.9, 1.3]) + line([1.1, 8], [20.9, 8]) + line([1.1, 14.7], [13, 14.7]),
  },
  setting: {
    view: [0, 0, 25.39, 22.58],
    line: 1.9,
    lines:
      polygon(
        3.6,
        [0.85, 11.29],
        [6.77, 1.04],
        [18.62, 1.04],
        [24.54, 11.29],
        [18.62, 21.54],
        [6.77, 21.54],
      ) + circle(12.695, 11.29, 3.9),
  },
  setting2: {
    view: [0, 0, 17.2, 17.2],
    line: 1.4,
    lines:
      line([0.9, 5], [2.6, 5]) +
      line([7.6, 5], [16.3, 5]) +
      circle(5.1, 5, 2.4) +
      line([0.9, 12.2], [9.6, 12.2]) +
      line([14.6, 12.2], [16.3, 12.2]) +
      circle(12.1, 12.2, 2.4),
  },
  edit2: {
    lines:
      'M13 3.200H6.400A3.200 3.200 0 0 0 3.200 6.400V17.600A3.200 3.200 0 0 0 6.400 20.800H17.600A3.200 3.200 0 0 0 20.800 17.600V12' +
      polygon(0.6, [9.2, 14.8], [9.8, 11.6], [18.6, 2.8], [21.2, 5.4], [12.4, 14.2]),
  },
  camera: {
    view: [1, 2, 22, 20],
    lines:
      polygon(
        2.4,
        [2, 6.4],
        [7, 6.4],
        [8.8, 3.2],
        [15.2, 3.2],
        [17, 6.4],
        [22, 6.4],
        [22, 20.6],
        [2, 20.6],
      ) + circle(12, 13.2, 3.9),
  },
  user: {
    view: [0, 0, 18, 17.91],
    line: 1.6,
    color: '#FFFFFF',
    lines:
      circle(9, 4.8, 3.9) +
      'M1 17.050C1.500 13.600 4.800 11.700 9 11.700C13.200 11.700 16.500 13.600 17 17.050',
  },
  user2: {
    view: [0, 0, 24.69, 24.72],
    line: 1.8,
    lines:
      circle(9.7, 7.6, 4.7) +
      'M1.200 22.300C1.600 18 5 15.500 9.700 15.500C14.400 15.500 17.800 18 18.200 22.300' +
      'M16.400 3.300A4.500 4.500 0 0 1 16.400 11.900' +
      'M19.600 15.900C21.900 17 23.300 19.200 23.500 22.300',
  },
  backspace: {
    view: [1, 3, 22, 18],
    lines:
      polygon(2.2, [1.2, 12], [7.6, 4.2], [22, 4.2], [22, 19.8], [7.6, 19.8]) +
      line([11.4, 9], [17.4, 15]) +
      line([17.4, 9], [11.4, 15]),
  },

  // security, identity and the drawer
  warn: {
    color: '#FD5749',
    filled: polygon(2.4, [12, 1.2], [23, 20.8], [1, 20.8]),
    cut: line([12, 8.8], [12, 13.6]),
    hole: circle(12, 17, 0.4),
  },
  authCenterTips: { lines: RING + line([12, 11.4], [12, 16.8]), filled: circle(12, 7.6, 0.4) },
  safety: {
    lines:
      'M12 2.300L19.400 5.100A1.500 1.500 0 0 1 20.400 6.500V11.400C20.400 16.200 17 19.800 12 21.700C7 19.800 3.600 16.200 3.600 11.400V6.500A1.500 1.500 0 0 1 4.600 5.100Z' +
      line([8.2, 11.8], [11, 14.6], [16, 9.2]),
  },
  translation: {
    lines:
      RING +
      line([2.7, 12], [21.3, 12]) +
      'M12 2.700C14.800 5.200 16 8.400 16 12C16 15.600 14.800 18.800 12 21.300C9.200 18.800 8 15.600 8 12C8 8.400 9.200 5.200 12 2.700Z',
  },
  authIcon1: {
    view: [0, 0, 16, 10],
    line: 1.2,
    lines: box(0.7, 0.7, 14.6, 8.6, 1.8) + circle(8, 5, 1.9),
    filled: circle(3.5, 5, 0.1) + circle(12.5, 5, 0.1),
  },
  authIcon2: { view: [0, 0, 13, 12], line: 1.2, lines: RING },
  authIcon3: {
    view: [0, 0, 9, 13.5],
    line: 1.2,
    lines:
      line([2.8, 12.6], [2.8, 0.9]) +
      line([0.8, 3], [2.8, 0.9]) +
      line([6.2, 0.9], [6.2, 12.6], [8.2, 10.5]),
  },
  authIcon4: { view: [0, 0, 12, 12], line: 1.2, lines: RING },
  scanCode: { lines: CORNERS + box(7.2, 7.2, 9.6, 9.6, 1.5) },
  scanCode2: { lines: CORNERS + line([2.4, 12], [21.6, 12]) },
  scanCodeRecord: { lines: RING },
  ai: { lines: RING },
  'torch-on': {
    lines:
      TORCH +
      line([6.5, 10], [17.5, 10]) +
      line([12, 1.6], [12, 3.8]) +
      line([5.6, 2.4], [7, 4.2]) +
      line([18.4, 2.4], [17, 4.2]),
  },
  'torch-off': { lines: TORCH + line([6.5, 10], [17.5, 10]) },

  // roadmaps and help
  roadMap1: { view: [0, 0, 20, 10], line: 1.5, lines: circle(5, 5, 4.2) + circle(15, 5, 4.2) },
  roadMap2: {
    lines:
      'M10.6 3.500A9 9 0 1 0 20.500 13.400H10.600Z' +
      'M14.400 2.800A7.400 7.400 0 0 1 21.200 9.600H14.400Z',
  },
  roadMap3: { lines: RING },
  roadMap4: { lines: RING },
  roadMap5: { lines: RING + circle(12, 12, 4.6), filled: circle(12, 12, 0.4) },
  time: { lines: RING + line([12, 6.6], [12, 12], [15.8, 14.4]) },
  smile: {
    lines: RING + 'M7.800 14C9.600 17 14.400 17 16.200 14',
    filled: circle(8.8, 9.4, 0.4) + circle(15.2, 9.4, 0.4),
  },
  cry: {
    lines: RING + 'M7.800 16.700C9.600 13.700 14.400 13.700 16.200 16.700',
    filled: circle(8.8, 9.4, 0.4) + circle(15.2, 9.4, 0.4),
  },
} satisfies Record<string, Drawing>;
