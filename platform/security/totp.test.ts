import { spendTotpCode, totpCode } from './totp';

/** Key of the examples in RFC 6238: "12345678901234567890" in Base32. */
const KEY = 'GEZDGNBVGY3TQOJQGEZDGNBVGY3TQOJQ';

test.each([
  [59, '287082'],
  [1111111109, '081804'],
  [2000000000, '279037'],
  [20000000000, '353130'],
])('the code at second %i matches RFC 6238', (second, code) => {
  expect(totpCode(KEY, second * 1000)).toBe(code);
});

const bound = (key: string) => ({
  authenticator: { key, on: true, login: false, pay: false, lastStep: 0 },
});

test('a code is valid once, and also in the time steps before and after its own', () => {
  const code = totpCode(KEY, 90_000);
  const counts = [30, 60, 119, 149, 150].map(second =>
    spendTotpCode(bound(KEY), second * 1000, code),
  );
  expect(counts).toEqual([false, true, true, true, false]);

  const owner = bound(KEY);
  expect([1, 2].map(() => spendTotpCode(owner, 90_000, code))).toEqual([true, false]);
  expect(spendTotpCode(bound(''), 90_000, totpCode('', 90_000))).toBe(false);
});
