/*
 * Checks which fills `recolour` replaces and which markup it leaves alone.
 */
import { recolour } from './markup';

// Rows ending in `undefined` expect unchanged markup, through the default `expected = markup`. The
// `$&` row needs the replacer function in `recolour`: as a plain replacement string, `$&` would
// insert the matched fill again.
test.each([
  ['light text', '<path fill="#E9E8EB"/>', '#885BFF', '<path fill="#885BFF"/>'],
  [
    'short and long notation',
    '<a fill="#fff"/><b fill="#FFFFFF80"/>',
    'red',
    '<a fill="red"/><b fill="red"/>',
  ],
  [
    'any colour text',
    '<path fill="#000"/>',
    'rgba(1, 2, 3, 0.5)',
    '<path fill="rgba(1, 2, 3, 0.5)"/>',
  ],
  ['a colour text that looks like a pattern', '<path fill="#000"/>', '$&', '<path fill="$&"/>'],
  [
    'no fill, named fills and gradients',
    '<a fill="none"/><b fill="white"/><c fill="url(#a)"/>',
    'red',
    undefined,
  ],
  ['strokes and opacity', '<a stroke="#E9E8EB" fill-opacity="0.96"/>', 'red', undefined],
  ['an empty colour', '<path fill="#000"/>', '', undefined],
])('recolours %s', (_, markup, color, expected = markup) => {
  expect(recolour(markup, color)).toBe(expected);
});
