/** Scale of an image, and the offset of its centre from the centre of the screen. */
export type Zoom = { scale: number; x: number; y: number };

export type Size = { width: number; height: number };

const MAX_SCALE = 5;
/** Scale after a double tap. */
export const TAP_SCALE = 2.5;

const within = (value: number, limit: number) => {
  'worklet';
  return Math.min(Math.max(value, -limit), limit);
};

/** Size of an image that fills the width of the frame, but at most 80 % of its height. */
export const fitted = (ratio: number, frame: Size): Size => {
  const width = Math.min(frame.width, frame.height * 0.8 * ratio);
  return { width, height: width / ratio };
};

/** How far an image can move in each direction before its edge enters the frame. */
export const reachOf = (picture: Size, frame: Size, scale: number) => {
  'worklet';
  return {
    x: Math.max(0, (picture.width * scale - frame.width) / 2),
    y: Math.max(0, (picture.height * scale - frame.height) / 2),
  };
};

/** Zooms to a scale around a fixed point, such as the centre between two fingers. */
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

/** Nearest valid zoom after a gesture: a scale within the limits, and no edge inside the frame. */
export const constrained = (zoom: Zoom, picture: Size, frame: Size): Zoom => {
  'worklet';
  const scale = Math.min(Math.max(zoom.scale, 1), MAX_SCALE);
  const { x, y } = scale === zoom.scale ? zoom : zoomed(zoom, scale, { x: 0, y: 0 });
  const reach = reachOf(picture, frame, scale);
  return { scale, x: within(x, reach.x), y: within(y, reach.y) };
};

/** Splits a horizontal drag: the image moves up to its edge, the row of images moves by the remainder. */
export const splitDrag = (drag: number, reach: number) => {
  'worklet';
  const x = within(drag, reach);
  return { x, row: drag - x };
};

/** Part of the page width after which a slow drag changes the page. */
const MIN_DRAG = 0.35;
/** Speed of a flick, in points per second. */
const MIN_FLICK_SPEED = 400;

/**
 * Index of the image that a row moves to after a swipe. `page` is the current index, or the target of an
 * animation that the swipe interrupted.
 */
export const pageAfter = (
  page: number,
  travel: number,
  velocity: number,
  width: number,
  count: number,
) => {
  'worklet';
  const flicked = Math.abs(velocity) > MIN_FLICK_SPEED;
  const turns = flicked ? velocity * travel > 0 : Math.abs(travel) > width * MIN_DRAG;
  const next = turns ? page - Math.sign(travel) : page;
  return Math.min(Math.max(next, 0), count - 1);
};
