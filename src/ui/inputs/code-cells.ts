/** The first digits of what was typed, pasted or filled in. */
export const cleanCode = (text: string, cellCount: number) =>
  text.replace(/\D/g, '').slice(0, cellCount);

/** The side of a cell when `cellCount` of them share a width. */
export const cellSize = (width: number, cellCount: number, gap: number) =>
  Math.floor((width - (cellCount - 1) * gap) / cellCount);

/** The cell at a distance from the left; a gap belongs to the cell before it. */
export const cellAt = (x: number, size: number, gap: number) => Math.floor(x / (size + gap));
