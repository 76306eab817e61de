const SMALLEST = 10;
/** Of a bold digit, for each point of its height. */
const DIGIT_WIDTH = 0.6;
/** Chinese characters are as wide as they are high. */
const WIDE = /[\u2E80-\uFFEF]/g;

/** The size at which a figure, perhaps with a word, fits into a width: it must never be cut. */
export const fittingSize = (figure: string, width: number, size: number) => {
  const wide = figure.match(WIDE)?.length ?? 0;
  const widthOfOne = wide + (figure.length - wide) * DIGIT_WIDTH;
  return Math.max(SMALLEST, Math.min(size, width / widthOfOne));
};
