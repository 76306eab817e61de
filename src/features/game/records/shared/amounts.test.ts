import {
  formatGameAssetAmount,
  formatInvestAssets,
  formatInvestMoney,
  formatRecordAmount,
  isGameAssetUnit,
} from './amounts';

test.each([
  [1234.5, true, '+1.23K'],
  [1999.999, false, '2K'],
  [-2_500_000, false, '-2.5M'],
  [1e15, false, '1000T'],
  // the unit is selected before rounding
  [999.99999, true, '+1000'],
  ['12.34567', true, '+12.3457'],
  [0.5, false, '0.5'],
  [-0.25, true, '-0.25'],
  [0, true, '0'],
  [null, true, '0'],
  ['', true, '0'],
  ['abc', true, '0'],
])('%p as a game asset, signed: %p', (value, signed, shown) => {
  expect(formatGameAssetAmount(value, signed)).toBe(shown);
});

test('game assets use compact numbers, money does not', () => {
  expect(['pow', 'PoW', '积分', 'points'].every(isGameAssetUnit)).toBe(true);
  expect([undefined, '', 'CNY', 'PoW '].some(isGameAssetUnit)).toBe(false);
  expect(formatRecordAmount(1234.567, 'PoW')).toBe('+1.23K');
  expect(formatRecordAmount(1234.567, 'CNY')).toBe('+1,234.57');
  expect(formatRecordAmount(-1234.5, 'CNY')).toBe('-1,234.5');
  expect(formatInvestMoney('1234.5')).toBe('1,234.50');
  expect(formatInvestMoney(undefined)).toBe('0.00');
});

test('spending is listed per asset', () => {
  const spent = [
    { assetCode: 'PoW', amount: -12.5 },
    { assetCode: 'QEL', amount: '-3' },
  ];
  expect(formatInvestAssets(spent)).toBe('-12.5 PoW / -3 QEL');
});
