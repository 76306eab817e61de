import { path, REFUSED_PATH } from './path';

test.each([
  ['a number', '13800138000', '/mobile/13800138000'],
  ['a relative path', '../admin', '/mobile/..%2Fadmin'],
  ['a query', '1?x=2&y', '/mobile/1%3Fx%3D2%26y'],
  ['Chinese', '沃岚', '/mobile/%E6%B2%83%E5%B2%9A'],
  ['"."', '.', REFUSED_PATH],
  ['".."', '..', REFUSED_PATH],
  ['an empty value', '', REFUSED_PATH],
])('path with %s', (_, value, expected) => {
  expect(path`/mobile/${value}`).toBe(expected);
});

test('path with several values', () => {
  expect(path`/a/${1}/b/${'x y'}/c`).toBe('/a/1/b/x%20y/c');
});
