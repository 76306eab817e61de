const SMALLEST = 10;
/** Of a bold digit, for each point of its height. */
const DIGIT_WIDTH = 0.6;
/** Chinese characters are as wide as they are high. */
const WIDE = /[\u2E80-\uFFEF]/g;

/** Width of a text, for each point of its height. */
const widthOf = (text: string) => {
  const wide = text.match(WIDE)?.length ?? 0;
  return wide + (text.length - wide) * DIGIT_WIDTH;
};

/** The size at which a figure, perhaps with a word, fits into a width: it must never be cut. */
export const fittingSize = (figure: string, width: number, size: number, smallest = SMALLEST) =>
  Math.max(smallest, Math.min(size, width / widthOf(figure)));

/** Whether a figure needs a second line even at the smallest size. */
export const needsTwoLines = (figure: string, width: number) => widthOf(figure) * SMALLEST > width;
