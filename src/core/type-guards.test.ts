/*
 * Runs both link checks on the same texts. Each row names the one check that must accept its text,
 * or 'neither', so no text may pass both.
 */
import { isHttpUrl, isOtherSchemeUrl } from './type-guards';

test.each([
  ['https://www.example.com:8080/a?b=1#c', 'web'],
  [' HTTP://example.com ', 'web'],
  ['https://localhost/a', 'neither'],
  ['http://192.168.1.10/a', 'neither'],
  ['https://example.com/a b', 'neither'],
  ['varnel://compute-card/activate?code=1', 'app'],
  ['mailto:a@example.com', 'app'],
  ['weixin:', 'neither'],
  ['plain text: with a colon', 'neither'],
  ['', 'neither'],
])('"%s" is a link for: %s', (text, kind) => {
  expect(isHttpUrl(text)).toBe(kind === 'web');
  expect(isOtherSchemeUrl(text)).toBe(kind === 'app');
});
