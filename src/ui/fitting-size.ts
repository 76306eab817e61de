const SMALLEST_FONT_SIZE = 10;
/** Width of a bold digit relative to its font size. */
const DIGIT_WIDTH = 0.6;
/** Chinese characters are as wide as the font size. */
const FULL_WIDTH = /[\u2E80-\uFFEF]/g;

/** Approximate width of a text relative to its font size. */
export const relativeWidth = (text: string) => {
  const wide = text.match(FULL_WIDTH)?.length ?? 0;
  return wide + (text.length - wide) * DIGIT_WIDTH;
};

/** Largest font size at which an amount fits into `width`, so that it is never truncated. */
export const fittingSize = (
  figure: string,
  width: number,
  size: number,
  smallest = SMALLEST_FONT_SIZE,
) => Math.max(smallest, Math.min(size, width / relativeWidth(figure)));

export const needsTwoLines = (figure: string, width: number) =>
  relativeWidth(figure) * SMALLEST_FONT_SIZE > width;
