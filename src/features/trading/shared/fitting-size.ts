const SMALLEST = 10;
/** Of a bold digit, for each point of its height. */
const DIGIT_WIDTH = 0.6;

/** The size at which a figure fits into a width: it must never be cut. */
export const fittingSize = (figure: string, width: number, size: number) =>
  Math.max(SMALLEST, Math.min(size, width / (figure.length * DIGIT_WIDTH)));
