/** Paths of the simple shapes that icons are made of. */

export const circle = (x: number, y: number, r: number) =>
  `M${x - r} ${y}A${r} ${r} 0 0 1 ${x + r} ${y}A${r} ${r} 0 0 1 ${x - r} ${y}Z`;

export const line = (...points: [number, number][]) =>
  `M${points.map(([x, y]) => `${x} ${y}`).join('L')}`;

/** A closed shape with corners of radius `r`. */
export const polygon = (r: number, ...points: [number, number][]) => {
  const count = points.length;
  const at = (index: number) => points[(index + count) % count] ?? [0, 0];
  const corners = points.map(([x, y], index) => {
    const arm = ([a, b]: [number, number]) => {
      const size = Math.hypot(a - x, b - y);
      return [(a - x) / size, (b - y) / size] as const;
    };
    const [before, after] = [arm(at(index - 1)), arm(at(index + 1))];
    const half = Math.acos(before[0] * after[0] + before[1] * after[1]) / 2;
    const cut = r / Math.tan(half);
    const clockwise = before[1] * after[0] - before[0] * after[1] > 0;
    const from = `${x + before[0] * cut} ${y + before[1] * cut}`;
    const to = `${x + after[0] * cut} ${y + after[1] * cut}`;
    return `${from}A${r} ${r} 0 0 ${+clockwise} ${to}`;
  });
  return `M${corners.join('L')}Z`;
};

export const box = (x: number, y: number, width: number, height: number, r: number) =>
  polygon(r, [x, y], [x + width, y], [x + width, y + height], [x, y + height]);

/** Points on a circle in equal steps, alternating between the given radii, the first one on top. */
export const around = (x: number, y: number, count: number, ...radii: number[]) =>
  Array.from({ length: count * radii.length }, (_, index): [number, number] => {
    const angle = (2 * Math.PI * index) / (count * radii.length);
    const r = radii[index % radii.length] ?? 0;
    return [x + r * Math.sin(angle), y - r * Math.cos(angle)];
  });
