import { shorten, type MetricItem } from './metrics';

export const RADAR = { width: 329, height: 216 };

const CENTRE = { x: 164.5, y: 112 };
const RINGS = [0.2, 0.4, 0.6, 0.8, 1];

/** Distance of the labels from the outermost ring. */
const LABEL_DISTANCE = 17;
const MAX_LABEL_LENGTH = 8;
/** Distance between a label and its dot. */
const DOT_DISTANCE = 6;
/** Range for the centre of a label, so that it is not cut at the edge. */
const [LEFTMOST, RIGHTMOST] = [48, 281];

/** Label offsets for six metrics, where two labels are stacked on either side. */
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

/** Half of the estimated text width: Chinese characters are about twice as wide as Latin letters. */
const halfWidth = (text: string) =>
  [...text].reduce((width, letter) => width + (letter > '\u2E7F' ? 4.5 : 2.5), 0);

/** Additional horizontal distance for labels that would overlap the chart. */
const clearance = ({ x, y }: Point, half: number) => {
  // labels above and below the chart cannot overlap it
  if (Math.abs(y) > 0.5) return 0;
  const room = LABEL_DISTANCE * Math.abs(x);
  return x > 0 ? Math.max(0, half + DOT_DISTANCE - room) : -Math.max(0, half - room);
};

const outline = (points: readonly Point[]) => points.map(({ x, y }) => `${x},${y}`).join(' ');

/**
 * Geometry of the radar chart: one axis per metric, clockwise from the top, with scores scaled to the
 * highest one.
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
      const text = shorten(name, MAX_LABEL_LENGTH);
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
