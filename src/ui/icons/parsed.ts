import { parse, type JsxAST } from 'react-native-svg';

const CACHE_SIZE = 400;
const drawings = new Map<string, JsxAST | null>();

const read = (markup: string) => {
  try {
    return parse(markup);
  } catch {
    // the markup may come from the server: skip an invalid icon instead of crashing the screen
    return null;
  }
};

/** Parsed markup, cached because lists render the same few icons hundreds of times. */
export const parsed = (markup: string) => {
  const known = drawings.get(markup);
  if (known !== undefined) return known;
  if (drawings.size >= CACHE_SIZE) drawings.clear();
  const drawing = read(markup);
  drawings.set(markup, drawing);
  return drawing;
};
