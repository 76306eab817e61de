import { colourHoldings } from './colours';

test('the largest holding has the theme colour, and the hues of the others alternate around it', () => {
  const holdings = [3, 5, 1, 2, 4].map(amount => ({ id: `${amount}`, availableAmount: amount }));
  const colours = colourHoldings(holdings, '#885BFF');
  expect(['5', '4', '3', '2', '1'].map(id => colours.get(id)?.toLowerCase())).toEqual([
    '#885bff',
    '#b780fd',
    '#aea5fd',
    '#e8c8fd',
    '#ebecfe',
  ]);
  expect(
    colourHoldings([{ id: '1' }], '#885BFF')
      .get('1')
      ?.toLowerCase(),
  ).toBe('#885bff');
});
