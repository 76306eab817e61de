import { parse, type JsxAST } from 'react-native-svg';

const LIMIT = 400;
const drawings = new Map<string, JsxAST | null>();

const read = (markup: string) => {
  try {
    return parse(markup);
  } catch {
    // markup can come from a server: a broken drawing is left out, the screen stays
    return null;
  }
};

/** Parses each markup once: a list draws the same few icons hundreds of times. */
export const parsed = (markup: string) => {
  const known = drawings.get(markup);
  if (known !== undefined) return known;
  if (drawings.size >= LIMIT) drawings.clear();
  const drawing = read(markup);
  drawings.set(markup, drawing);
  return drawing;
};
