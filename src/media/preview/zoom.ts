/** Where a picture stands that fingers enlarge and move. All lengths are measured from the middle of the screen. */
export type Zoom = { scale: number; x: number; y: number };

export type Size = { width: number; height: number };

const MAX_SCALE = 5;
/** What a double tap enlarges to. */
export const TAP_SCALE = 2.5;

const within = (value: number, limit: number) => {
  'worklet';
  return Math.min(Math.max(value, -limit), limit);
};

/** The size of a picture that fills the frame's width, or four fifths of its height. */
export const fitted = (ratio: number, frame: Size): Size => {
  const width = Math.min(frame.width, frame.height * 0.8 * ratio);
  return { width, height: width / ratio };
};

/** How far a picture can be moved before its edge comes into view. */
export const reachOf = (picture: Size, frame: Size, scale: number) => {
  'worklet';
  return {
    x: Math.max(0, (picture.width * scale - frame.width) / 2),
    y: Math.max(0, (picture.height * scale - frame.height) / 2),
  };
};

/** Enlarges around a point, which stays under the finger. */
export const zoomed = (
  { scale, x, y }: Zoom,
  to: number,
  point: { x: number; y: number },
): Zoom => {
  'worklet';
  const growth = to / scale;
  return {
    scale: to,
    x: point.x - (point.x - x) * growth,
    y: point.y - (point.y - y) * growth,
  };
};

/** The nearest place where a picture may rest: no smaller than the screen, and no edge pulled into it. */
export const rested = (zoom: Zoom, picture: Size, frame: Size): Zoom => {
  'worklet';
  const scale = Math.min(Math.max(zoom.scale, 1), MAX_SCALE);
  const { x, y } = scale === zoom.scale ? zoom : zoomed(zoom, scale, { x: 0, y: 0 });
  const reach = reachOf(picture, frame, scale);
  return { scale, x: within(x, reach.x), y: within(y, reach.y) };
};

/**
 * Shares a sideways drag between the picture and the row of pictures: the picture moves until its edge
 * shows, the row takes the rest.
 */
export const shared = (drag: number, reach: number) => {
  'worklet';
  const x = within(drag, reach);
  return { x, row: drag - x };
};

const FAR = 0.35;
const FAST = 400;

/**
 * The picture that a row comes to rest at after a finger has moved it so far and so fast. `page` is the one
 * it was at or on its way to: a second swipe may begin while the first still runs out.
 */
export const pageAfter = (
  page: number,
  travel: number,
  velocity: number,
  width: number,
  count: number,
) => {
  'worklet';
  const flicked = Math.abs(velocity) > FAST;
  const turns = flicked ? velocity * travel > 0 : Math.abs(travel) > width * FAR;
  const next = turns ? page - Math.sign(travel) : page;
  return Math.min(Math.max(next, 0), count - 1);
};
