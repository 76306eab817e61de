import { isPayable, pressAmountKey, type AmountLimits } from './amount-keys';

test.each<[string, string, string, Partial<AmountLimits>?]>([
  ['', '.', '0.'],
  ['0.', '.', '0.'],
  ['0', '7', '7'],
  ['0', '0', '0'],
  ['0.', '7', '0.7'],
  ['1.23', '4', '1.23'],
  ['123', '4', '123', { maxLength: 3 }],
  ['123', '.', '123.', { maxLength: 3 }],
  ['123.', '4', '123.', { maxLength: 3 }],
  ['0.1234', '5', '0.12345', { precision: 5 }],
  ['0.12345', '6', '0.12345', { precision: 5 }],
])('%p and the key %p give %p', (amount, key, result, limits = {}) => {
  expect(pressAmountKey(amount, key, { precision: 2, ...limits })).toBe(result);
});

test('only complete, positive amounts can be paid', () => {
  const amounts = ['', '0', '0.00', '5.', '.5', '0.5', '5', '0.00001'];
  expect(amounts.filter(isPayable)).toEqual(['0.5', '5', '0.00001']);
});
