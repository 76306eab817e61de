/*
 * Checks that versions are compared as numbers, part by part. Only digits count, so '3-beta1'
 * becomes 31, and '1..1' is read as 1, 0, 1.
 */
import { isRemoteVersionHigher } from './versions';

test.each([
  ['1.2.0', '1.2', false],
  ['1.2', '1.2.0.1', true],
  ['v1.10.0', '1.9.9', false],
  ['1.9.9', 'V1.10', true],
  ['1.2.3', '1.2.3-beta1', true],
  ['1.0.32', '1.0.32', false],
  ['1.0', '1..1', true],
  ['', '0.0.1', true],
])('installed %s, published %s: update available is %s', (local, remote, expected) => {
  expect(isRemoteVersionHigher(local, remote)).toBe(expected);
});
