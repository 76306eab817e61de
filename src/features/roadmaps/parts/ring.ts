const turned = (centre: number, radius: number, degrees: number) => ({
  x: centre + radius * Math.cos((degrees * Math.PI) / 180),
  y: centre + radius * Math.sin((degrees * Math.PI) / 180),
});

/** Percent, cut to one decimal: 99.99 is not yet all. */
export const ringLabel = (progress: number) =>
  `${Math.floor(Number((progress * 10).toFixed(6))) / 10}%`;

/** A ring that starts at twelve o'clock, and the way of its gradient from the start of the arc to its end. */
export const ringOf = (size: number, strokeWidth: number, progress: number) => {
  const centre = size / 2;
  const radius = (size - strokeWidth) / 2;
  const length = 2 * Math.PI * radius;
  const isWhole = progress <= 0 || progress >= 99;
  const start = turned(centre, radius, -90);
  const end = isWhole
    ? { x: centre, y: centre + radius }
    : turned(centre, radius, 3.6 * progress - 90);
  return { centre, radius, length, hidden: length * (1 - progress / 100), start, end };
};
