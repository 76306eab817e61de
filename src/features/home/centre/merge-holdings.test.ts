import { mergeHoldings } from './merge-holdings';

const personal = (assetCode: string, more = {}) => ({
  id: assetCode,
  assetCode,
  totalAmount: 10,
  availableAmount: 4,
  ...more,
});
const trading = (assetCode: string, more = {}) => ({
  assetCode,
  totalAmount: 5,
  availableAmount: 3,
  ...more,
});

test('amounts sent as strings are added as numbers', () => {
  const text = { totalAmount: '50', availableAmount: '20', priceChangePercent: '1.5' };
  const [row] = mergeHoldings([personal('A', text)], [trading('A', text)]);
  expect(row).toMatchObject({ combinedTotalAmount: 100, combinedAvailableAmount: 40 });
  expect(row?.priceChangePercent).toBe(1.5);
});

test('a product held in both libraries is one row with the sums of both', () => {
  const rows = mergeHoldings(
    [personal('QEL'), personal('A', { canTradingAmount: 0 }), personal('B'), personal('C')],
    [trading('QEL'), trading('B', { isPreorderProject: true, preOrderAmount: 7 }), trading('D')],
  );
  expect(rows.map(({ assetCode }) => assetCode)).toEqual(['A', 'B', 'C', 'D']);
  expect(rows.map(row => [row.hasPersonal, row.hasTrading])).toEqual([
    [true, true],
    [true, true],
    [true, false],
    [false, true],
  ]);
  expect(rows[1]).toMatchObject({
    combinedTotalAmount: 15,
    combinedAvailableAmount: 7,
    preOrderAmount: 7,
  });
  expect(rows[3]).toMatchObject({ assetName: '', isCreator: false, assetTotalAmount: 0 });
});
