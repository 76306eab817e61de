import { simpleHash } from './hash';

test.each([
  ['', '0'],
  ['abc', '22ci'],
])('the hash of %p is %p', (text, expected) => {
  expect(simpleHash(text)).toBe(expected);
});
