import { pictureAt, STAGE_PICTURES, type StagePicture } from '../parts/stage-pictures';
import type { RoadmapStatus } from '../shared/model';

const COLUMNS = 14;
const ROWS = 3;
const CELLS = COLUMNS * ROWS;
const CELL = { width: 15, height: 20 };

export const GRID = { width: COLUMNS * CELL.width, height: ROWS * CELL.height };

const COIN_STATES: readonly RoadmapStatus[] = [6, 7, 9, 17];

const pictureOf = (status: RoadmapStatus): StagePicture => {
  if (status < 6) return STAGE_PICTURES.vote;
  return COIN_STATES.includes(status) ? STAGE_PICTURES.fundraising : STAGE_PICTURES.execution;
};

/** Icons of all cells as one path. */
export const gridPath = (status: RoadmapStatus) => {
  const picture = pictureOf(status);
  const { size } = picture;
  return Array.from({ length: CELLS }, (_, cell) => {
    const left = (cell % COLUMNS) * CELL.width + (CELL.width - size) / 2;
    const top = Math.floor(cell / COLUMNS) * CELL.height + (CELL.height - size) / 2;
    return pictureAt(picture, left, top);
  }).join('');
};

/**
 * Filled part of the grid: full rows from the bottom, then full cells of the next row from the right, then a fraction
 * of the next cell.
 */
export const filledCells = (progress: number) => {
  const filled = (progress / 100) * CELLS;
  const whole = Math.floor(filled);
  return { rows: Math.floor(whole / COLUMNS), cells: whole % COLUMNS, rest: filled - whole };
};

/** Filled area of the grid as a path. */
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
