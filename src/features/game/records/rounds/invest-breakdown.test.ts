import { getInvestBreakdown } from './invest-breakdown';

test('tickets and items have separate totals; other entries only define the unit', () => {
  const details = [
    { id: 1, investType: 3, amount: 99, assetCode: 'QEL' },
    { id: 2, investType: 2, amount: '12.5' },
    { id: 3, investType: 1, amount: 15, assetCode: 'PoW' },
    { id: 4, investType: 2, amount: 'x' },
  ];
  expect(getInvestBreakdown({ details })).toEqual({
    ticket: [details[2]],
    items: [details[1], details[3]],
    ticketAmount: 15,
    itemAmount: 12.5,
    unit: 'QEL',
  });
  expect(getInvestBreakdown(null)).toMatchObject({ ticket: [], itemAmount: 0, unit: 'PoW' });
});
