import { QelPoolHealth, healthOf } from './health';
import { formatValue } from './format-value';

const { unknown, normal, warning, arrears } = QelPoolHealth;

test.each([
  [undefined, unknown],
  [{ availableAmount: -5, thresholdAmount: 100 }, arrears],
  [{ availableAmount: -5, thresholdAmount: -10 }, arrears],
  [{ availableAmount: 99.5, thresholdAmount: 100 }, warning],
  [{ availableAmount: '99.5', thresholdAmount: '100' }, warning],
  [{ availableAmount: 100, thresholdAmount: 100 }, normal],
  [{ availableAmount: 0, thresholdAmount: 0 }, normal],
  [{ availableAmount: 3 }, normal],
])('a pool with %p', (overview, health) => expect(healthOf(overview)).toBe(health));

test.each([
  [undefined, '-'],
  ['soon', '-'],
  [0, '0'],
  [0.1234, '0.123'],
  ['12.50', '12.5'],
  [999.9996, '1000'],
  [1000, '1K'],
  [1234.5, '1.23K'],
  [999_999, '1000K'],
  [1_000_000, '1M'],
  [2.5e9, '2.5B'],
  [1.5e15, '1500T'],
  [-1500, '-1.5K'],
])('%p is formatted as %s', (value, text) => expect(formatValue(value)).toBe(text));
