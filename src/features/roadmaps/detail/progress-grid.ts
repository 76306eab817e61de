import type { RoadmapStatus } from '../shared/model';

const COLUMNS = 14;
const ROWS = 3;
const CELLS = COLUMNS * ROWS;
const CELL = { width: 15, height: 20 };

export const GRID = { width: COLUMNS * CELL.width, height: ROWS * CELL.height };

/** Drawn in a square of that size; each part from its own point. */
type Picture = { size: number; parts: readonly (readonly [x: number, y: number, steps: string])[] };

const BALLOT: Picture = {
  size: 14,
  parts: [
    [4, 1, 'h6a3 3 0 0 1 3 3v6a3 3 0 0 1-3 3h-6a3 3 0 0 1-3-3v-6a3 3 0 0 1 3-3z'],
    [3.6, 7.2, 'l1.2-1.2 1.5 1.5 3-3.4 1.2 1.1-4.2 4.7z'],
  ],
};
const COIN: Picture = {
  size: 16,
  parts: [
    [8, 1.5, 'a6.5 6.5 0 0 1 0 13a6.5 6.5 0 0 1 0-13z'],
    [8, 4.8, 'l3.2 3.2-3.2 3.2-3.2-3.2z'],
  ],
};
const FLASH: Picture = { size: 12, parts: [[7.6, 0, 'l-5.8 6.9h3.4l-1 5.1 6-7.2h-3.6z']] };

const COIN_STATES: readonly RoadmapStatus[] = [6, 7, 9, 17];

const pictureOf = (status: RoadmapStatus) => {
  if (status < 6) return BALLOT;
  return COIN_STATES.includes(status) ? COIN : FLASH;
};

/** The pictures of all cells as one path. */
export const gridPath = (status: RoadmapStatus) => {
  const { size, parts } = pictureOf(status);
  return Array.from({ length: CELLS }, (_, cell) => {
    const left = (cell % COLUMNS) * CELL.width + (CELL.width - size) / 2;
    const top = Math.floor(cell / COLUMNS) * CELL.height + (CELL.height - size) / 2;
    return parts.map(([x, y, steps]) => `M${left + x} ${top + y}${steps}`).join('');
  }).join('');
};

/**
 * How much of the grid is filled: whole rows from below, in the next one whole cells from the right, and of the
 * cell after them the rest. `size` is that of the pictures.
 */
export const filledCells = (progress: number) => {
  const filled = (progress / 100) * CELLS;
  const whole = Math.floor(filled);
  return { rows: Math.floor(whole / COLUMNS), cells: whole % COLUMNS, rest: filled - whole };
};

/** The area that is filled, as a path. */
export const filledPath = (status: RoadmapStatus, progress: number) => {
  const { size } = pictureOf(status);
  const { rows, cells, rest } = filledCells(progress);
  const below = GRID.height - rows * CELL.height;
  const right = GRID.width - cells * CELL.width;
  const start = right - (CELL.width - size) / 2 - rest * size;
  const box = (x: number, y: number, height: number) =>
    `M${x} ${y}H${GRID.width}V${y + height}H${x}Z`;
  const lower = box(0, below, GRID.height - below);
  return rows < ROWS ? lower + box(start, below - CELL.height, CELL.height) : lower;
};
