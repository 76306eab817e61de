import { any, bar, disc, emblem } from '../files/emblems';

/** Game icons: rising candles, a sprout in the wind, and a lucky star behind clouds. */
export const ICONS = {
  VURL: emblem(
    [150, 112, 255],
    [74, 44, 168],
    any(bar(0.24, 0.52, 0.74), bar(0.38, 0.42, 0.64), bar(0.52, 0.46, 0.58), bar(0.66, 0.26, 0.5)),
  ),
  ZFY: emblem([102, 209, 147], [22, 110, 104], (x, y) => {
    const stem = Math.abs(x - 0.5 - Math.sin(y * 4) * 0.03) < 0.025 && y > 0.4 && y < 0.78;
    const leaf = (side: 1 | -1) =>
      Math.hypot((x - 0.5 - side * 0.14) * 1.1, (y - 0.36 - side * 0.03) * 1.9) < 0.15;
    return stem || leaf(1) || leaf(-1);
  }),
  YQF: emblem([253, 197, 113], [214, 108, 84], (x, y) => {
    // fold the star into one of its ten identical halves, and compare the distance to the outline
    // there
    const sector = Math.PI / 5;
    const angle = Math.abs(Math.atan2(x - 0.5, 0.36 - y));
    const half = Math.abs(((angle + sector) % (2 * sector)) - sector);
    const distance = Math.hypot(x - 0.5, y - 0.36);
    const star = distance * (Math.cos(half) + Math.sin(half) * 1.376) < 0.2;
    const cloud = any(disc(0.36, 0.78, 0.08), disc(0.5, 0.75, 0.1), disc(0.64, 0.78, 0.08));
    return star || cloud(x, y);
  }),
} as const;
