const pointOnCircle = (centre: number, radius: number, degrees: number) => ({
  x: centre + radius * Math.cos((degrees * Math.PI) / 180),
  y: centre + radius * Math.sin((degrees * Math.PI) / 180),
});

/** Percentage truncated to one decimal, so that 99.99 does not read as 100 %. */
export const ringLabel = (progress: number) =>
  `${Math.floor(Number((progress * 10).toFixed(6))) / 10}%`;

/** Measures of a ring that starts at twelve o'clock. Its gradient runs from `start` to `end`, the ends of the arc. */
export const ringOf = (size: number, strokeWidth: number, progress: number) => {
  const centre = size / 2;
  const radius = (size - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  const isWhole = progress <= 0 || progress >= 99;
  const start = pointOnCircle(centre, radius, -90);
  const end = isWhole
    ? { x: centre, y: centre + radius }
    : pointOnCircle(centre, radius, 3.6 * progress - 90);
  return { centre, radius, length, hidden: length * (1 - progress / 100), start, end };
};
