import { any, disc, emblem } from '../files/emblems';

/** Distance from the centre in a square metric: points of equal distance form a square. */
const square = (x: number, y: number) => Math.max(Math.abs(x - 0.5), Math.abs(y - 0.5));

/** Project icons: a chip, a rising light, waves, a field, a shuttle and a drop of ink. */
export const PROJECT_ICONS = {
  ZHIX: emblem([136, 108, 255], [62, 40, 150], (x, y) => {
    const reach = square(x, y);
    const along = Math.min(Math.abs(x - 0.5), Math.abs(y - 0.5));
    const isPin = along < 0.022 || Math.abs(along - 0.1) < 0.022;
    return (reach > 0.16 && reach < 0.21) || reach < 0.07 || (isPin && reach > 0.2 && reach < 0.29);
  }),
  LUMA: emblem([255, 186, 110], [206, 84, 112], (x, y) => {
    const distance = Math.hypot(x - 0.5, y - 0.6);
    const ray = Math.cos(Math.atan2(x - 0.5, 0.6 - y) * 8) > 0.72;
    return y < 0.6 && (distance < 0.15 || (distance > 0.21 && distance < 0.31 && ray));
  }),
  HAIY: emblem([82, 196, 226], [18, 84, 150], (x, y) => {
    const wave = (top: number) => Math.abs(y - top - Math.sin(x * 17) * 0.03) < 0.028;
    return x > 0.2 && x < 0.8 && (wave(0.36) || wave(0.5) || wave(0.64));
  }),
  FENG: emblem([140, 214, 128], [24, 116, 92], (x, y) => {
    const leaf = (side: 1 | -1, top: number) =>
      Math.hypot((x - 0.5 - side * 0.11) * 1.2, (y - top - side * (0.5 - x) * 0.9) * 2.2) < 0.12;
    const stem = Math.abs(x - 0.5) < 0.018 && y > 0.26 && y < 0.78;
    return stem || [0.36, 0.5, 0.64].some(top => leaf(1, top) || leaf(-1, top));
  }),
  YUNS: emblem([150, 170, 255], [52, 62, 168], (x, y) => {
    const across = x + y * 0.6;
    const stripe = (from: number) => across > from && across < from + 0.11;
    return (stripe(0.56) && y > 0.28 && y < 0.6) || (stripe(0.76) && y > 0.4 && y < 0.72);
  }),
  MOXI: emblem([118, 128, 150], [34, 40, 62], (x, y) => {
    const round = disc(0.5, 0.58, 0.17);
    const tip = Math.abs(x - 0.5) < (y - 0.24) * 0.5 && y < 0.5;
    return any(round, () => tip)(x, y) && !disc(0.56, 0.54, 0.05)(x, y);
  }),
} as const;
