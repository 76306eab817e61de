import type { MetricItem } from './metrics';

export const RADAR = { width: 329, height: 216 };

const CENTRE = { x: 164.5, y: 112 };
const RINGS = [0.2, 0.4, 0.6, 0.8, 1];

/** Names end this far from the outermost ring. */
const LABEL_DISTANCE = 17;
const LONGEST_LABEL = 8;
/** Between the dot of a metric and its name. */
const DOT_DISTANCE = 6;
/** A name further out would be cut at the edge. */
const [LEFTMOST, RIGHTMOST] = [48, 281];

/** Places the names of six metrics, of which two stand above one another on either side. */
const SIX = [
  [0, 8],
  [10, 6],
  [12, 0],
  [0, 0],
  [-10, 0],
  [0, 0],
] as const;

type Point = { x: number; y: number };

const clamp = (value: number, least: number, most: number) =>
  Math.min(Math.max(value, least), most);

/** Chinese characters are as wide as they are high, Latin letters about half of that. */
const halfWidth = (text: string) =>
  [...text].reduce((width, letter) => width + (letter > '\u2E7F' ? 4.5 : 2.5), 0);

/** How much further out a name stands that would begin or end within the drawing. */
const clearance = ({ x, y }: Point, half: number) => {
  // above and below the drawing a name has room on both sides
  if (Math.abs(y) > 0.5) return 0;
  const room = LABEL_DISTANCE * Math.abs(x);
  return x > 0 ? Math.max(0, half + DOT_DISTANCE - room) : -Math.max(0, half - room);
};

const outline = (points: readonly Point[]) => points.map(({ x, y }) => `${x},${y}`).join(' ');

/**
 * The drawing of a round's scores: a direction for each metric, clockwise from the top, and in it the score,
 * measured by the best one.
 */
export const drawRadar = (metrics: readonly MetricItem[]) => {
  const count = metrics.length;
  const radius = count > 8 ? 60 : 66;
  const directions = metrics.map((_, place) => {
    const angle = -Math.PI / 2 + (place * 2 * Math.PI) / count;
    return { x: Math.cos(angle), y: Math.sin(angle) };
  });
  const at = ({ x, y }: Point, distance: number): Point => ({
    x: CENTRE.x + distance * x,
    y: CENTRE.y + distance * y,
  });
  const scores = metrics.map(({ score }) => (Number.isFinite(score) ? Math.max(score, 0) : 0));
  const best = Math.max(1, ...scores);
  const isArea = count >= 3;

  return {
    centre: CENTRE,
    axes: directions.map(direction => at(direction, radius)),
    rings: isArea
      ? RINGS.map(part => outline(directions.map(direction => at(direction, part * radius))))
      : [],
    shape: isArea
      ? outline(
          directions.map((direction, place) =>
            at(direction, (radius * (scores[place] ?? 0)) / best),
          ),
        )
      : undefined,
    labels: directions.map((direction, place) => {
      const { name = '', color = '' } = metrics[place] ?? {};
      const letters = [...name];
      const text =
        letters.length > LONGEST_LABEL ? `${letters.slice(0, LONGEST_LABEL - 1).join('')}…` : name;
      const half = halfWidth(text);
      const anchor = at(direction, radius + LABEL_DISTANCE);
      const [right, down] = (count === 6 && SIX[place]) || [
        4 * direction.x + clearance(direction, half),
        3 * direction.y,
      ];
      const x = clamp(anchor.x + right, LEFTMOST, RIGHTMOST);
      const y = anchor.y + down;
      return { text, color, x, y, dot: { x: x - half - DOT_DISTANCE, y: y - 3 } };
    }),
  };
};
