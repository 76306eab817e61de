import { estimate } from './estimate';

test.each([
  ['', 1.5, '0.00'],
  ['12', 0, '0.00'],
  ['12.', 1.5, '18.00'],
  ['0.5', 0.03, '0.02'],
  ['1.15', 100, '115.00'],
  ['200', 1.005, '201.00'],
  ['2000000', 0.00000012, '0.24'],
  ['33.33', 0.1234, '4.11'],
])('%s QEL at %s cost %s', (amount, price, cost) => {
  expect(estimate(amount, price)).toBe(cost);
});
