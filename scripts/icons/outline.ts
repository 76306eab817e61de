/**
 * Turns lines of one width into filled outlines, because icons take their colour through fills.
 * Paths know M, L, H, V, C, A (circles only) and Z, in both letter cases.
 */
type Point = { x: number; y: number };
type Line = { kind: 'L'; from: Point; to: Point };
/**
 * `leave` and `arrive` are the control points next to `from` and `to`.
 */
type Curve = { kind: 'C'; from: Point; to: Point; leave: Point; arrive: Point };
/** `turn` is the angle it covers, above 0 when it runs clockwise. */
type Arc = { kind: 'A'; from: Point; to: Point; centre: Point; radius: number; turn: number };
type Segment = Line | Curve | Arc;
/**
 * Each segment starts where the one before it ends; a closed stroke also ends where it began.
 */
type Stroke = { segments: Segment[]; closed: boolean };

const plus = (a: Point, b: Point, times = 1) => ({ x: a.x + b.x * times, y: a.y + b.y * times });
const minus = (a: Point, b: Point) => plus(a, b, -1);
const length = ({ x, y }: Point) => Math.hypot(x, y);
/**
 * Needs a length above 0, or both parts become NaN.
 */
const unit = (a: Point) => ({ x: a.x / length(a), y: a.y / length(a) });
/**
 * Above 0 when b lies clockwise of a, as y grows downwards: right (1, 0) and down (0, 1) give 1.
 */
const cross = (a: Point, b: Point) => a.x * b.y - a.y * b.x;
const dot = (a: Point, b: Point) => a.x * b.x + a.y * b.y;
/** What lies to the left of someone who walks in this direction. */
const left = ({ x, y }: Point) => ({ x: y, y: -x });
const same = (a: Point, b: Point) => length(minus(a, b)) < 1e-4;

const arc = (from: Point, to: Point, r: number, large: boolean, clockwise: boolean): Arc => {
  const chord = minus(to, from);
  // As in SVG, a radius too short for the chord grows to half of it, which also keeps the root
  // below from turning negative.
  const radius = Math.max(r, length(chord) / 2);
  const height = Math.sqrt(radius ** 2 - length(chord) ** 2 / 4);
  const aside = plus(from, chord, 0.5);
  // From 0 0 to 1 1 with radius 1, small and clockwise, the centre falls to the right of the
  // chord, at 0 1.
  const centre = plus(aside, left(unit(chord)), large === clockwise ? height : -height);
  const [a, b] = [minus(from, centre), minus(to, centre)];
  const angle = Math.atan2(cross(a, b), dot(a, b));
  const full = 2 * Math.PI;
  // The angle is the shorter way round, so -90 degrees becomes 270 when the arc has to run
  // clockwise.
  const turn = clockwise ? angle + (angle < -1e-6 ? full : 0) : angle - (angle > 1e-6 ? full : 0);
  return { kind: 'A', from, to, centre, radius, turn };
};

/** Directions in which a segment starts and ends. */
const directions = (segment: Segment): [Point, Point] => {
  if (segment.kind === 'L') {
    const along = unit(minus(segment.to, segment.from));
    return [along, along];
  }
  if (segment.kind === 'C') {
    const { from, leave, arrive, to } = segment;
    // A control point that sits on its own end gives no direction, so the other one is used.
    return [
      unit(minus(same(leave, from) ? arrive : leave, from)),
      unit(minus(to, same(arrive, to) ? leave : arrive)),
    ];
  }
  const { from, to, centre, turn } = segment;
  const around = (p: Point) => plus({ x: 0, y: 0 }, left(unit(minus(p, centre))), -Math.sign(turn));
  return [around(from), around(to)];
};

/**
 * Backwards, the right side of a stroke becomes its left, so `side` can outline both.
 */
const reversed = ({ segments, closed }: Stroke): Stroke => ({
  closed,
  segments: segments
    .map((segment): Segment => {
      const ends = { from: segment.to, to: segment.from };
      if (segment.kind === 'C')
        return { ...segment, ...ends, leave: segment.arrive, arrive: segment.leave };
      if (segment.kind === 'A') return { ...segment, ...ends, turn: -segment.turn };
      return { ...segment, ...ends };
    })
    .reverse(),
});

/** Cuts a curve into pieces that are flat enough to be moved sideways. */
const pieces = (curve: Curve, depth = 2): Curve[] => {
  // Every level halves the curve, so depth 2 gives four pieces that together follow it exactly.
  if (!depth) return [curve];
  const mid = (a: Point, b: Point) => plus(a, minus(b, a), 0.5);
  const { from, leave, arrive, to } = curve;
  const [a, b, c] = [mid(from, leave), mid(leave, arrive), mid(arrive, to)];
  const [d, e] = [mid(a, b), mid(b, c)];
  const middle = mid(d, e);
  return [
    ...pieces({ kind: 'C', from, leave: a, arrive: d, to: middle }, depth - 1),
    ...pieces({ kind: 'C', from: middle, leave: e, arrive: c, to }, depth - 1),
  ];
};

export const read = (path: string): Stroke[] => {
  const strokes: Stroke[] = [];
  let at: Point = { x: 0, y: 0 };
  let start = at;
  let segments: Segment[] = [];
  const line = (to: Point) => {
    // A line without length has no direction and would bring NaN into the outline.
    if (!same(at, to)) segments.push({ kind: 'L', from: at, to });
    at = to;
  };
  const end = (closed: boolean) => {
    if (segments.length) strokes.push({ segments, closed });
    segments = [];
  };
  for (const [, letter = '', rest = ''] of path.matchAll(/([a-z])([^a-z]*)/gi)) {
    const numbers = [...rest.matchAll(/-?(?:\d+\.?\d*|\.\d+)/g)].map(Number);
    const kind = letter.toUpperCase();
    // Numbers that each letter takes; further groups after the same letter repeat the command.
    const size = { M: 2, L: 2, H: 1, V: 1, C: 6, A: 7, Z: 0 }[kind];
    if (size === undefined) throw new Error(`Unknown letter ${letter} in ${path}`);
    const base = () => (letter === kind ? { x: 0, y: 0 } : at);
    // Handled before the loop below, whose step would be 0.
    if (kind === 'Z') {
      line(start);
      end(true);
      continue;
    }
    for (let i = 0; i < numbers.length; i += size) {
      const n = (k: number) => numbers[i + k] ?? NaN;
      const from = base();
      const point = (k: number) => plus(from, { x: n(k), y: n(k + 1) });
      // Only the first pair after M moves; later pairs draw lines. What came before ends as an
      // open stroke.
      if (kind === 'M' && i === 0) {
        end(false);
        at = start = point(0);
      } else if (kind === 'M' || kind === 'L') line(point(0));
      else if (kind === 'H') line({ x: from.x + n(0), y: at.y });
      else if (kind === 'V') line({ x: at.x, y: from.y + n(0) });
      else if (kind === 'C') {
        const curve: Curve = { kind, from: at, leave: point(0), arrive: point(2), to: point(4) };
        segments.push(...pieces(curve));
        at = point(4);
      } else {
        const to = point(5);
        segments.push(arc(at, to, n(0), n(3) === 1, n(4) === 1));
        at = to;
      }
    }
  }
  end(false);
  return strokes;
};

/**
 * Two decimals and no leading zero keep the paths short: -0.456 becomes -.46.
 */
const text = (n: number) =>
  String(Math.round(n * 100) / 100)
    .replace(/^(-?)0\./, '$1.')
    .replace(/^-0$/, '0');
const pair = ({ x, y }: Point) => `${text(x)} ${text(y)}`;
const round = (r: number, large: boolean, clockwise: boolean, to: Point) =>
  `A${text(r)} ${text(r)} 0 ${+large} ${+clockwise} ${pair(to)}`;

/** The same segment, moved to its left by `by`. */
const moved = (segment: Segment, by: number): { start: Point; end: Point; command: string } => {
  const [first, last] = directions(segment);
  const start = plus(segment.from, left(first), by);
  const end = plus(segment.to, left(last), by);
  if (segment.kind === 'L') return { start, end, command: `L${pair(end)}` };
  if (segment.kind === 'C') {
    const { from, leave, arrive, to } = segment;
    // The control points move out or in with the distance between the ends, so the piece keeps its
    // form.
    const stretch = length(minus(end, start)) / length(minus(to, from));
    const one = plus(start, minus(leave, from), stretch);
    const two = plus(end, minus(arrive, to), stretch);
    return { start, end, command: `C${pair(one)} ${pair(two)} ${pair(end)}` };
  }
  // Left is the outer side of a clockwise arc: radius 3 moved by 0.8 becomes 3.8, and 2.2 if it
  // runs the other way.
  const radius = segment.radius + by * Math.sign(segment.turn);
  if (radius <= 0.01)
    return { start: segment.centre, end: segment.centre, command: `L${pair(segment.centre)}` };
  const large = Math.abs(segment.turn) > Math.PI + 1e-6;
  return { start, end, command: round(radius, large, segment.turn > 0, end) };
};

/** Where two straight lines meet after both moved to their left; nothing when they turn away. */
const meeting = (a: Segment | undefined, b: Segment | undefined, by: number) => {
  if (a?.kind !== 'L' || b?.kind !== 'L') return undefined;
  const [one, two] = [left(directions(a)[0]), left(directions(b)[0])];
  // Here the lines go straight on, or this is the outer side of the bend, which `side` rounds off.
  if (cross(one, two) * by >= 0) return undefined;
  // Right and then up at 10 10, moved by 1, meet at 9 9.
  return plus(a.to, plus(one, two), by / (1 + dot(one, two)));
};

/** The line at distance `by` to the left of a stroke, with round corners where it turns away. */
const side = ({ segments, closed }: Stroke, by: number) => {
  const [first, last] = [segments[0], segments.at(-1)];
  if (!first || !last) throw new Error('An empty path has no outline');
  const commands = segments.map((segment, index) => {
    const next = segments[index + 1] ?? (closed ? first : undefined);
    const inside = meeting(segment, next, by);
    // The next command starts wherever this one stops, so shortening this line shortens the next
    // one too.
    if (inside) return `L${pair(inside)}`;
    const { command } = moved(segment, by);
    if (!next) return command;
    const [[, arriving], [leaving]] = [directions(segment), directions(next)];
    const bend = cross(arriving, leaving) * by;
    const { start } = moved(next, by);
    // The segments pass smoothly into each other and need no corner.
    if (Math.abs(bend) < 1e-3 && dot(arriving, leaving) > 0) return command;
    return command + (bend > 0 ? round(Math.abs(by), false, by > 0, start) : `L${pair(start)}`);
  });
  // Starts where the last line will arrive; the unshortened start would leave a spur.
  const meetsItself = closed ? meeting(last, first, by) : undefined;
  return { start: meetsItself ?? moved(first, by).start, commands: commands.join('') };
};

/** Twice the area within a closed stroke, above 0 when it runs clockwise. */
const area = ({ segments }: Stroke) =>
  segments.reduce((sum, segment) => {
    const { from, to } = segment;
    // Twice the sector of the circle, plus what the distance of its centre from the origin adds.
    if (segment.kind === 'A')
      return sum + cross(segment.centre, minus(to, from)) + segment.radius ** 2 * segment.turn;
    if (segment.kind === 'L') return sum + cross(from, to);
    const { leave, arrive } = segment;
    // Follows the control points, not the curve, which is enough because `solid` uses only the
    // sign.
    return sum + cross(from, leave) + cross(leave, arrive) + cross(arrive, to);
  }, 0);

/** A line of the given width. With `hole` it cuts through whatever filled shape lies under it. */
export const stroke = (path: string, width: number, hole = false) =>
  read(path)
    .map(one => {
      // A negative distance swaps the sides, so the outline runs counterclockwise and cancels a
      // clockwise fill.
      const by = (hole ? -width : width) / 2;
      const there = side(one, by);
      const back = side(reversed(one), by);
      const cap = (to: Point) => round(width / 2, false, !hole, to);
      return one.closed
        ? `M${pair(there.start)}${there.commands}ZM${pair(back.start)}${back.commands}Z`
        : `M${pair(there.start)}${there.commands}${cap(back.start)}${back.commands}${cap(there.start)}Z`;
    })
    .join('');

/** A filled shape, as large as the same shape drawn with a line of the given width. */
export const solid = (path: string, width: number, hole = false) =>
  read(path)
    .map(one => {
      // Clockwise shapes have their outside on the left, and holes run the other way with a
      // negative distance, so both grow.
      const turned = area(one) > 0 === hole ? reversed(one) : one;
      const { start, commands } = side(turned, (hole ? -width : width) / 2);
      return `M${pair(start)}${commands}Z`;
    })
    .join('');
