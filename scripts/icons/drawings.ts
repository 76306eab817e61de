/*
 * Holds the icon drawings as plain data: path text and a few settings, in one table each for the
 * app's icons, the tabs and the ways to log in. Paths that several icons share are constants above
 * the tables, and helpers from './shapes' supply more path text, joined with `+`. Nothing is drawn
 * here: build.ts turns each entry into one SVG, and the key becomes the icon's name in the written
 * table. `satisfies` checks the entries against `Drawing` but keeps the exact keys, so that
 * build.ts can pick `DRAWINGS.wechat` by name.
 */
import { around, box, circle, line, polygon } from './shapes';

/** Shapes by the way they are drawn: as lines, filled, or cut out of what is filled. */
export type Drawing = {
  /** What the icon shows of its drawing: x, y, width and height. */
  view?: [number, number, number, number];
  /** Width of all lines. Icons that appear very small have stronger ones. */
  line?: number;
  /**
   * Fill of the main path and of the soft shape behind it; build.ts takes '#E9E8EB' when it is
   * missing. Lines take it too, since they have become filled outlines by then. It does not reach
   * `more`, which has to name its own colours: the circle in `close2` repeats '#E9E8EB' for that
   * reason.
   */
  color?: string;
  /**
   * Becomes the fill-opacity of the main path alone: `behind` has a fixed .1, and `more` is
   * written as it stands. It has to be above 0 to count, since build.ts leaves out an empty or
   * zero value and the path is then fully opaque.
   */
  opacity?: number;
  /**
   * Path text that becomes outlines `line` wide, half on each side, with round ends and round
   * outer corners. A path therefore has to stay half a line inside the view: in `view` the eye
   * starts at x .6 with lines of 1.1, which leaves .6 - .55 = .05 to the edge. The text goes
   * through the parser in outline.ts, which throws on letters such as S or Q; `more` bypasses it
   * and may use them, as the markup of `wechat` does.
   */
  lines?: string;
  /** A soft shape behind the lines. */
  behind?: string;
  /**
   * Path text of areas painted whole. They grow by half of `line` all round, so a shape covers the
   * same ground here as under `lines`: `star` and `star2` share one path and can be swapped
   * without a jump in size. The direction in which the path runs does not matter, because `solid`
   * turns it clockwise.
   */
  filled?: string;
  /**
   * Lines taken out of `filled`. Their outline runs counterclockwise, so over a filled area the
   * count is 1 - 1 = 0 and the background shows through. Over bare ground the count is -1, which
   * SVG paints, and over `filled` and `lines` together it is 2 - 1 = 1, which stays painted. So a
   * cut belongs where exactly one shape lies: in `Markets` the handle ends at y 7.6 and the cut
   * starts at 11.8.
   */
  cut?: string;
  /**
   * Areas taken out of `filled`, widened by half of `line` as filled ones are, so that a dot
   * matches the weight of a cut line beside it. A hole must not overlap a cut: one turn forward
   * and two back leave -1, which is painted again. `warn` keeps them apart, with a cut that ends
   * at y 13.6 and a hole placed at 17.
   */
  hole?: string;
  /** Further markup, in front of the rest. */
  more?: string;
  /**
   * Mirrors the main path with y = 24 - y, so `unlike` needs no drawing of its own: the top of the
   * thumb at 3.1 lands at 20.9. This fits only drawings on the 24 by 24 grid, whose default view
   * from 1 to 23 is the same after the flip. `behind` and `more` are not mirrored.
   */
  upsideDown?: boolean;
};

/**
 * Drawn as a line in `enjoy` and filled in `enjoy2`, so both states keep the same edge. The halves
 * mirror each other about x 12, where each x has a partner at 24 - x, such as 2.3 and 21.7; a
 * change on one side needs its twin on the other. The last curve ends on the starting point, so Z
 * adds no further line.
 */
const HEART =
  'M12 20.4C9 18.4 2.3 14 2.3 8.6C2.3 5.6 4.6 3.3 7.4 3.3C9.4 3.3 11.1 4.4 12 6C12.9 4.4 14.6 3.3 16.6 3.3C19.4 3.3 21.7 5.6 21.7 8.6C21.7 14 15 18.4 12 20.4Z';
/**
 * Shared by `star` and `star2`, as a line and as a filled area. `around` returns a list of points,
 * which is spread because `polygon` takes its points as separate arguments after the first number,
 * in the way `TORCH` lists them by hand.
 */
const STAR = polygon(1, ...around(12, 12.9, 5, 10.8, 5.2));
/**
 * The hand without its cuff. H7 ends at 7 20.8 and Z draws the left edge back up to 7 10.8, the
 * same edge from which `CUFF` starts. `like` and `unlike` join the two paths; `like2` has a path
 * of its own that starts at 8.9, which leaves a gap beside its cuff.
 */
const THUMB =
  'M7 10.8L10.7 3.1C12.6 3.1 14 4.4 14 6.3V9.3H18.9C20.4 9.3 21.5 10.6 21.2 12.1L19.9 18.8C19.7 20 18.7 20.8 17.5 20.8H7Z';
/**
 * Its right edge, from 7 10.8 down to 7 20.8, is the one with which `THUMB` closes. The two
 * outlines lie exactly on each other there and look like a single line, so that edge has to move
 * in both paths at once. The left corners are quarter circles of 1.8, for instance from 4.6 20.8
 * to 2.8 19.
 */
const CUFF = 'M7 10.8V20.8H4.6A1.8 1.8 0 0 1 2.8 19V12.6A1.8 1.8 0 0 1 4.6 10.8Z';
/**
 * A box from 2.8 to 21.2 across and 3.6 to 17.4 down, whose tail drops to 7.2 20.8 before the
 * bottom edge goes on. Straight edges stop one corner radius short of the box, as in 21.2 - 3.4 =
 * 17.8, so a new radius changes these numbers as well. `comment` and `commentList` place their
 * dots and lines inside it.
 */
const BUBBLE =
  'M6.2 3.6H17.8A3.4 3.4 0 0 1 21.2 7V14A3.4 3.4 0 0 1 17.8 17.4H11.6L7.2 20.8V17.4H6.2A3.4 3.4 0 0 1 2.8 14V7A3.4 3.4 0 0 1 6.2 3.6Z';
/**
 * The round frame of icons such as `time`, `smile` and `report`. It runs from 12 - 9.3 = 2.7 to
 * 21.3, the points where the curves in `translation` begin and turn, and with lines of 1.6 its ink
 * starts at 1.9, inside the default view from 1. The slash of `block` ends about 9.2 from the
 * middle, so its ends disappear in the ring.
 */
const RING = circle(12, 12, 9.3);
/**
 * The points mirror each other about x 12: 6.5 with 17.5 and 9.1 with 14.9. Both torch icons add a
 * line at y 10, where the wide head starts to narrow, so that line has to follow if the head
 * changes. The rays of `torch-on` end at 4.2 or higher, which leaves them clear of the head at 7.
 */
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
/**
 * Four separate strokes, each begun by its own M, so each gets two round ends and nothing joins
 * them. A Z would add a slanted line across the corner, such as from 8 2.9 back to 2.9 8. The
 * sides stay open between 8 and 16, and the scanning line of `scanCode2` passes through that gap
 * at y 12.
 */
const CORNERS =
  'M2.9 8V5.9A3 3 0 0 1 5.9 2.9H8M16 2.9H18.1A3 3 0 0 1 21.1 5.9V8M21.1 16V18.1A3 3 0 0 1 18.1 21.1H16M8 21.1H5.9A3 3 0 0 1 2.9 18.1V16';

/** Most icons stand on one grid of 24 by 24; those with a view of their own fill it to the edge. */
export const DRAWINGS = {
  // directions
  'left-arrow': {
    view: [0, 0, 8, 14.37],
    line: 1.5,
    lines: line([7.05, 0.98], [0.9, 7.185], [7.05, 13.39]),
  },
  'right-arrow': {
    view: [0, 0, 7.66, 12.75],
    line: 1.4,
    color: '#FFFFFF',
    lines: line([1.05, 0.9], [6.55, 6.375], [1.05, 11.85]),
  },
  rightArrow: {
    view: [0, 0, 14, 11],
    line: 1.3,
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
    line: 1.3,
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
    more: '<path d="M7.7 12.3 10.7 15.2 16.4 9.2" fill="none" stroke="white" stroke-width="2.2" stroke-linecap="round" stroke-linejoin="round"/>',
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
  wechat: {
    view: [0, 0, 24, 24],
    color: '#2DC100',
    filled: circle(12, 12, 11.2),
    more:
      '<path d="M10 5.6c-3.6 0-6.4 2.3-6.4 5.2 0 1.6.9 3 2.3 4l-.6 2 2.3-1.2c.8.2 1.5.3 2.4.3 3.5 0 6.4-2.3 6.4-5.1S13.5 5.6 10 5.6z" fill="white"/>' +
      '<path d="M15.1 9.8c-3.3 0-5.9 2.1-5.9 4.8s2.6 4.7 5.9 4.7c.6 0 1.2-.1 1.8-.2l2.5 1.2-.6-2.1c1.2-.9 2-2.2 2-3.6 0-2.7-2.5-4.8-5.7-4.8z" fill="#2DC100"/>' +
      '<path d="M15.1 10.6c-2.8 0-5 1.8-5 4s2.2 4 5 4c.6 0 1.2-.1 1.7-.2l1.8.9-.5-1.6c1.2-.8 1.9-1.9 1.9-3.1 0-2.2-2.2-4-4.9-4z" fill="white"/>' +
      '<path d="M7 9.2a.85.85 0 1 0 1.7 0 .85.85 0 0 0-1.7 0zM11.3 9.2a.85.85 0 1 0 1.7 0 .85.85 0 0 0-1.7 0zM12.7 13.6a.7.7 0 1 0 1.4 0 .7.7 0 0 0-1.4 0zM16.1 13.6a.7.7 0 1 0 1.4 0 .7.7 0 0 0-1.4 0z" fill="#2DC100"/>',
  },
  weibo: {
    view: [0, 0, 24, 24],
    color: '#E6162D',
    filled: circle(12, 12, 11.2),
    more:
      '<path d="M10.6 8.4c1.6-.7 2.9-.4 2.6 1.3 2.2-.6 3.7.1 3 1.9 1.1.3 1.9 1.1 1.9 2.3 0 2.5-3.3 4.6-7.2 4.6S4.2 16.7 4.2 14.1c0-2.1 3.6-4.7 6.4-5.7z" fill="white"/>' +
      '<path d="M10.7 11c2.6-.3 4.7 1 4.8 2.8.1 1.9-1.9 3.5-4.5 3.7-2.6.2-4.7-1-4.9-2.9-.1-1.8 2-3.4 4.6-3.6z" fill="#E6162D"/>' +
      '<path d="M10.5 12.3a2.2 2.1 0 1 0 .01 0z" fill="white"/>' +
      '<path d="M15.4 5.4a4.4 4.4 0 0 1 4.4 5.4M15.5 7.9a1.9 1.9 0 0 1 1.9 2.3" fill="none" stroke="white" stroke-width="1.3" stroke-linecap="round"/>',
  },
  link: {
    view: [0, 0, 24, 24],
    color: '#885BFF',
    filled: circle(12, 12, 11.2),
    more: '<path d="M10.5 13.5a3.2 3.2 0 0 0 4.5 0l2.6-2.6a3.2 3.2 0 0 0-4.5-4.5l-1 1M13.5 10.5a3.2 3.2 0 0 0-4.5 0l-2.6 2.6a3.2 3.2 0 0 0 4.5 4.5l1-1" fill="none" stroke="white" stroke-width="1.7" stroke-linecap="round"/>',
  },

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
  empty: {
    view: [0, 0, 100, 100],
    line: 2.2,
    color: '#9CA3B8',
    behind: circle(50, 50, 42),
    lines:
      polygon(5, [33, 36], [67, 36], [77, 55], [77, 74], [23, 74], [23, 55]) +
      'M23.5 55H37A3 3 0 0 1 39.8 57L40.6 59A5 5 0 0 0 45.2 62H54.8A5 5 0 0 0 59.4 59L60.2 57A3 3 0 0 1 63 55H76.5' +
      line([50, 18], [50, 26]) +
      line([35.5, 21.5], [39, 27.5]) +
      line([64.5, 21.5], [61, 27.5]),
  },
  selected: { view: [0, 0, 10, 7.7], line: 1.6, lines: line([1, 4], [3.9, 6.7], [9, 1]) },
  delete: {
    lines:
      line([3, 5.8], [21, 5.8]) +
      'M8.4 5.8V4.6A1.8 1.8 0 0 1 10.2 2.8H13.8A1.8 1.8 0 0 1 15.6 4.6V5.8' +
      'M5 5.8L5.9 18.7A2.7 2.7 0 0 0 8.6 21.2H15.4A2.7 2.7 0 0 0 18.1 18.7L19 5.8' +
      line([10, 10.6], [10, 16.4]) +
      line([14, 10.6], [14, 16.4]),
  },
  clean: {
    lines:
      line([20.8, 3.2], [14.6, 9.4]) +
      polygon(1.6, [11.2, 7.2], [16.8, 12.8], [11.6, 21.4], [2.6, 12.4]) +
      line([8.4, 9.1], [14.9, 15.6]),
  },
  refresh: { lines: 'M20.6 8.4A9.3 9.3 0 1 0 21.3 12' + line([21, 3.4], [21, 8.6], [15.8, 8.6]) },
  copy: {
    line: 1.9,
    lines:
      box(8, 8, 13, 13.2, 2.8) +
      'M4.6 16H4.5A1.7 1.7 0 0 1 2.8 14.3V5.6A2.8 2.8 0 0 1 5.6 2.8H14.3A1.7 1.7 0 0 1 16 4.5',
  },
  add: { line: 2, lines: line([12, 3], [12, 21]) + line([3, 12], [21, 12]) },
  enjoy: { lines: HEART },
  enjoy2: { filled: HEART },
  notice: {
    lines:
      polygon(1.4, [2.6, 8.6], [8.2, 8.6], [17.8, 3.4], [17.8, 20.6], [8.2, 15.4], [2.6, 15.4]) +
      'M6.6 15.4V18.6A2.1 2.1 0 0 0 10.8 18.6V16.8' +
      'M21.4 9.6V14.4',
  },
  message: {
    view: [0, 0, 19.5, 23.61],
    line: 1.6,
    lines:
      'M1.9 17.8C3.3 16.2 3.7 14.4 3.7 11.9V9.2A6.05 6.05 0 0 1 15.8 9.2V11.9C15.8 14.4 16.2 16.2 17.6 17.8Z' +
      line([9.75, 1], [9.75, 3]) +
      'M7.2 21.3C8.6 22.9 10.9 22.9 12.3 21.3',
  },
  menu: {
    view: [0, 0, 22, 16],
    line: 1.6,
    lines:
      line([1.1, 1.3], [20.9, 1.3]) + line([1.1, 8], [20.9, 8]) + line([1.1, 14.7], [13, 14.7]),
  },
  setting: {
    view: [0, 0, 25.39, 22.58],
    line: 1.7,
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
      'M13 3.2H6.4A3.2 3.2 0 0 0 3.2 6.4V17.6A3.2 3.2 0 0 0 6.4 20.8H17.6A3.2 3.2 0 0 0 20.8 17.6V12' +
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
    lines: circle(9, 4.8, 3.9) + 'M1 17.05C1.5 13.6 4.8 11.7 9 11.7C13.2 11.7 16.5 13.6 17 17.05',
  },
  user2: {
    view: [0, 0, 24.69, 24.72],
    line: 1.6,
    lines:
      circle(9.7, 7.6, 4.7) +
      'M1.2 22.3C1.6 18 5 15.5 9.7 15.5C14.4 15.5 17.8 18 18.2 22.3' +
      'M16.4 3.3A4.5 4.5 0 0 1 16.4 11.9' +
      'M19.6 15.9C21.9 17 23.3 19.2 23.5 22.3',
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
      'M12 2.3L19.4 5.1A1.5 1.5 0 0 1 20.4 6.5V11.4C20.4 16.2 17 19.8 12 21.7C7 19.8 3.6 16.2 3.6 11.4V6.5A1.5 1.5 0 0 1 4.6 5.1Z' +
      line([8.2, 11.8], [11, 14.6], [16, 9.2]),
  },
  translation: {
    lines:
      RING +
      line([2.7, 12], [21.3, 12]) +
      'M12 2.7C14.8 5.2 16 8.4 16 12C16 15.6 14.8 18.8 12 21.3C9.2 18.8 8 15.6 8 12C8 8.4 9.2 5.2 12 2.7Z',
  },
  authIcon1: {
    view: [0, 0, 16, 10],
    line: 1.2,
    lines: box(0.7, 0.7, 14.6, 8.6, 1.8) + circle(8, 5, 1.9),
    filled: circle(3.5, 5, 0.1) + circle(12.5, 5, 0.1),
  },
  authIcon2: {
    view: [0, 0, 13, 12],
    line: 1.2,
    lines:
      box(0.7, 2.7, 11.6, 8.6, 1.9) +
      line([2.8, 0.8], [10.2, 0.8]) +
      'M12.3 5.3H9.4A1.7 1.7 0 0 0 9.4 8.7H12.3',
  },
  authIcon3: {
    view: [0, 0, 9, 13.5],
    line: 1.1,
    lines:
      line([2.5, 12.7], [2.5, 0.9]) +
      line([0.7, 2.8], [2.5, 0.9], [4.3, 2.8]) +
      line([6.5, 0.8], [6.5, 12.6]) +
      line([4.7, 10.7], [6.5, 12.6], [8.3, 10.7]),
  },
  authIcon4: {
    view: [0, 0, 12, 12],
    line: 1.2,
    lines: 'M1 11L1.6 8.3A4.9 4.9 0 1 1 3.8 10.4Z',
    filled: circle(4.2, 6, 0.1) + circle(6.1, 6, 0.1) + circle(8, 6, 0.1),
  },
  scanCode: {
    lines:
      box(2.9, 2.9, 7, 7, 1.4) +
      box(14.1, 2.9, 7, 7, 1.4) +
      box(2.9, 14.1, 7, 7, 1.4) +
      line([14.1, 14.1], [14.1, 17.2]) +
      line([14.1, 21.1], [17.6, 21.1], [17.6, 17.6]) +
      line([17.6, 14.1], [21.1, 14.1]) +
      line([21.1, 17.6], [21.1, 21.1]),
  },
  scanCode2: { lines: CORNERS + line([2.4, 12], [21.6, 12]) },
  scanCodeRecord: { lines: CORNERS + line([7.8, 12.2], [10.8, 15.2], [16.4, 9.2]) },
  ai: {
    lines:
      'M10 3.6C10.9 8.8 12.8 10.9 18.2 12C12.8 13.1 10.9 15.2 10 20.4C9.1 15.2 7.2 13.1 1.8 12C7.2 10.9 9.1 8.8 10 3.6Z' +
      line([19, 2.6], [19, 7.4]) +
      line([16.6, 5], [21.4, 5]) +
      line([19.6, 17.4], [19.6, 20.6]) +
      line([18, 19], [21.2, 19]),
  },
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
  roadMap1: { view: [0, 0, 20, 10], line: 1.5, lines: circle(6.6, 5, 4.2) + circle(13.4, 5, 4.2) },
  roadMap2: {
    lines: 'M10.6 3.5A9 9 0 1 0 20.5 13.4H10.6Z' + 'M14.4 2.8A7.4 7.4 0 0 1 21.2 9.6H14.4Z',
  },
  roadMap3: {
    lines:
      box(8, 2.8, 8, 6.4, 1.8) +
      box(2.4, 14.8, 7.4, 6.4, 1.8) +
      box(14.2, 14.8, 7.4, 6.4, 1.8) +
      'M12 9.2V12M6.1 14.8V12H17.9V14.8',
  },
  roadMap4: {
    lines:
      box(4.8, 4.8, 14.4, 14.4, 2.8) +
      box(9.2, 9.2, 5.6, 5.6, 1.2) +
      line([9, 2], [9, 4.8]) +
      line([15, 2], [15, 4.8]) +
      line([9, 19.2], [9, 22]) +
      line([15, 19.2], [15, 22]) +
      line([2, 9], [4.8, 9]) +
      line([2, 15], [4.8, 15]) +
      line([19.2, 9], [22, 9]) +
      line([19.2, 15], [22, 15]),
  },
  roadMap5: { lines: RING + circle(12, 12, 4.6), filled: circle(12, 12, 0.4) },
  time: { lines: RING + line([12, 6.6], [12, 12], [15.8, 14.4]) },
  smile: {
    lines: RING + 'M7.8 14C9.6 17 14.4 17 16.2 14',
    filled: circle(8.8, 9.4, 0.4) + circle(15.2, 9.4, 0.4),
  },
  cry: {
    lines: RING + 'M7.8 16.7C9.6 13.7 14.4 13.7 16.2 16.7',
    filled: circle(8.8, 9.4, 0.4) + circle(15.2, 9.4, 0.4),
  },
} satisfies Record<string, Drawing>;

/** The tabs of the main screen, by route: solid, because they stand small over moving content. */
export const TABS = {
  Home: {
    color: '#AFAFAF',
    filled: polygon(2.2, [12, 2.2], [21.4, 9.6], [20.4, 21.2], [3.6, 21.2], [2.6, 9.6]),
    cut: line([9.2, 16.4], [14.8, 16.4]),
  },
  Markets: {
    color: '#AFAFAF',
    filled: polygon(2.6, [4.6, 7.6], [19.4, 7.6], [20.8, 21.2], [3.2, 21.2]),
    lines: 'M8 7.6V6.8A4 4 0 0 1 16 6.8V7.6',
    cut: 'M8.6 11.8A3.6 3.6 0 0 0 15.4 11.8',
  },
  Community: {
    color: '#AFAFAF',
    filled: 'M3.2 20.8L4 16.6A9 9 0 1 1 7.6 20Z',
    cut: line([8.6, 10.2], [15.4, 10.2]) + line([8.6, 14], [12.6, 14]),
  },
  PersonalCenter: {
    color: '#AFAFAF',
    filled:
      circle(12, 7.2, 4) + 'M3.6 21.2C3.6 17.4 7.2 14.8 12 14.8C16.8 14.8 20.4 17.4 20.4 21.2Z',
  },
} satisfies Record<string, Drawing>;

/**
 * Sets a drawing of the 24 by 24 grid in the middle of a round button without scaling it. The view
 * runs from -8 to 32, 8 more on each side, and the circle of 20 around 12 12 reaches exactly these
 * edges, since build.ts does not widen `behind`. The drawing is spread last, so a view, colour or
 * background of its own replaces the one given here.
 */
const button = (drawing: Drawing): Drawing => ({
  view: [-8, -8, 40, 40],
  behind: circle(12, 12, 20),
  color: '#FFFFFF',
  ...drawing,
});

/** The ways to log in, round and 40 wide. */
export const LOGIN_KINDS = {
  'phone-email': button({
    lines:
      circle(12, 7.8, 4.2) + 'M3.8 20.6C4.3 16.8 7.6 14.4 12 14.4C16.4 14.4 19.7 16.8 20.2 20.6',
  }),
  'phone-code': button({
    lines: box(5.8, 2.4, 12.4, 19.2, 2.8) + line([10.6, 18], [13.4, 18]),
  }),
  email: button({
    lines: box(2.4, 4.4, 19.2, 15.2, 3) + line([3.4, 6.6], [12, 13], [20.6, 6.6]),
  }),
  identity: button({
    lines:
      box(2.2, 4.2, 19.6, 15.6, 3) +
      circle(8.4, 10, 2) +
      'M5.4 15.8C5.9 14.2 7 13.6 8.4 13.6C9.8 13.6 10.9 14.2 11.4 15.8' +
      line([14.6, 9.6], [18.2, 9.6]) +
      line([14.6, 14], [18.2, 14]),
  }),
} satisfies Record<string, Drawing>;
