import { twoDigits } from '@/core/formats/times';

export type Size = { width: number; height: number };

/** The canvas starts this many points above the track. */
export const TRACK_RISE = 40;

/** Progress from 0 to 1, and the remaining time as "HH:MM:SS". */
export const stepOf = (start: number, duration: number, now: number) => {
  const seconds = Math.floor(Math.max(0, start + duration - now) / 1000);
  return {
    progress: Math.min(1, Math.max(0, (now - start) / duration)),
    countdown: [Math.floor(seconds / 3600), Math.floor(seconds / 60) % 60, seconds % 60]
      .map(twoDigits)
      .join(':'),
  };
};

/** Point on the track, from 0 at its left end to 1 at its right end. */
export const pointOn = ({ width, height }: Size, share: number) => {
  const rest = 1 - share;
  const end = height + TRACK_RISE;
  return {
    x: -10 + (width + 20) * share,
    y: rest ** 2 * end + 2 * share * rest * 60 + share ** 2 * end,
  };
};

/** Position of the walking figure, which stays within the ends of the track. */
export const spriteOn = (size: Size, progress: number) => {
  const { width } = size;
  const share = width
    ? Math.min((width - 16) / (width + 20), Math.max(44 / (width + 20), progress))
    : progress;
  const { x, y } = width ? pointOn(size, share) : { x: 0, y: 0 };
  const isAtEnd = progress < 0.2 || progress > 0.85;
  return { left: x - 34, top: y - 68 + (isAtEnd ? 10 : 24) };
};
