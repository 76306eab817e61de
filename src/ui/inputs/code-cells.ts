/** Keeps the first digits of typed, pasted or autofilled text. */
export const cleanCode = (text: string, cellCount: number) =>
  text.replace(/\D/g, '').slice(0, cellCount);

/** Width of a cell when `cellCount` cells share `width`. */
export const cellSize = (width: number, cellCount: number, gap: number) =>
  Math.floor((width - (cellCount - 1) * gap) / cellCount);

/** Index of the cell at a horizontal position. A gap belongs to the cell before it. */
export const cellAt = (x: number, size: number, gap: number) => Math.floor(x / (size + gap));
