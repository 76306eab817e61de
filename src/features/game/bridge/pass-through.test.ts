/*
 * Checks that `resolveAddress` keeps page URLs below `BASE`: accepted ones are compared in
 * normalised form, refused ones must throw.
 */
import { resolveAddress } from './pass-through';

jest.mock('@/core/environments', () => ({ PLR_BASE_URL: '' }));
jest.mock('./plr-request', () => ({}));

const BASE = 'https://game.example/api/proxy/v1';

test.each([
  ['/projects/7?size=20', '/projects/7?size=20'],
  ['/projects/../projects', '/projects'],
  ['/names/沃岚', '/names/%E6%B2%83%E5%B2%9A'],
  ['/names/BTC%2FUSD', '/names/BTC%2FUSD'],
])('%s stays on the game server', (url, address) => {
  expect(resolveAddress(url, BASE)).toBe(BASE + address);
});

// The cases cover several spellings of "..": `%252e%252e`, for instance, shows its dots only after
// two rounds of decoding.
test.each([
  'projects',
  'https://elsewhere.example/',
  '/../admin',
  '/..',
  '/%2e%2e/admin',
  '/%2E./admin',
  '/..\\admin',
  '/\t../../admin',
  '/%252e%252e/admin',
  '/x%2f..%2f..%2fadmin',
  '@elsewhere.example/',
  undefined,
  7,
])('%p would leave the game server and is refused', url => {
  expect(() => resolveAddress(url, BASE)).toThrow();
});
