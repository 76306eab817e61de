import type { OrderField } from './order-kinds';
import { ORDER_KINDS } from './order-kinds';
import {
  feeOf,
  filterDecimal,
  problemOf,
  requestOf,
  slideTo,
  spendable,
  typeInto,
  type OrderFields,
} from './order-rules';

const { BuyLimitPrice, BuyMarketPrice, SellLimitPrice, SellMarketPrice } = ORDER_KINDS;

/** Price, amount and total. */
type Written = readonly [price: string, amount: string, total: string];

const fieldsOf = ([price, amount, total]: Written): OrderFields => ({
  price,
  amount,
  total,
  sliderValue: 0,
});
const written = ({ price, amount, total }: OrderFields): Written => [price, amount, total];

test.each([
  ['1.23456', 3, '1.234'],
  ['.5', 3, '0.5'],
  ['5.', 3, '5.'],
  ['1.2.3', 3, '1.2'],
  ['1.23456.7', 3, '1.234'],
  ['12a3', 3, '123'],
  ['-5', 3, '5'],
  ['1,5', 3, '15'],
  ['007', 3, '007'],
  ['0.123456789', 8, '0.12345678'],
  ['', 3, ''],
])('typing %p with %i decimals leaves %p', (typed, precision, expected) => {
  expect(filterDecimal(typed, precision)).toBe(expected);
});

test.each<[string, Written, OrderField, string, Written]>([
  ['a quantity makes the total', ['0.1', '', ''], 'amount', '3', ['0.1', '3', '0.3']],
  ['a price makes the total', ['', '4', ''], 'price', '2.5', ['2.5', '4', '10']],
  ['a price alone leaves the total', ['', '', '7'], 'price', '2', ['2', '', '7']],
  ['no price, no total', ['2', '4', '8'], 'price', '', ['', '4', '']],
  ['a total makes the quantity', ['4', '', ''], 'total', '10', ['4', '2.5', '10']],
  ['the quantity never costs more', ['3', '', ''], 'total', '20', ['3', '6.66666666', '20']],
  ['no total, no quantity', ['4', '2.5', '10'], 'total', '', ['4', '', '']],
  ['a price of 0 buys nothing', ['0', '', ''], 'total', '10', ['0', '0', '10']],
  [
    'small totals stay plain',
    ['0.001', '', ''],
    'amount',
    '0.00001',
    ['0.001', '0.00001', '0.00000001'],
  ],
  [
    'deleting a digit of one',
    ['0.001', '0.00001', '0.00000001'],
    'total',
    '0.000',
    ['0.001', '0', '0.000'],
  ],
  [
    'large figures keep their digits',
    ['1.001', '', ''],
    'amount',
    '12345678901.12345',
    ['1.001', '12345678901.12345', '12358024580.02457345'],
  ],
])('limit order: %s', (_, before, field, value, after) => {
  expect(written(typeInto(BuyLimitPrice, fieldsOf(before), field, value))).toEqual(after);
});

test.each([
  [
    'buys what its share of the balance pays',
    BuyLimitPrice,
    '3',
    100,
    '20',
    ['3', '6.66666', '19.99998'],
  ],
  ['buys nothing without a price', BuyLimitPrice, '', 50, '20', ['', '', '']],
  ['buys nothing at a price of 0', BuyLimitPrice, '0', 50, '20', ['0', '0', '0']],
  [
    'sells a share of the holding',
    SellLimitPrice,
    '2',
    25,
    '10.123456',
    ['2', '2.53086', '5.06172'],
  ],
  ['sells without a price too', SellLimitPrice, '', 100, '4', ['', '4', '0']],
  ['spends a share at the market', BuyMarketPrice, '9', 33, '10', ['9', '', '3.3']],
  ['sells all at the market', SellMarketPrice, '9', 100, '0.12345678', ['9', '0.12345678', '']],
  ['clears at 0 %', SellMarketPrice, '9', 0, '5', ['9', '', '']],
] as const)('the slider %s', (_, kind, price, percent, available, expected) => {
  const before = fieldsOf([price, '1', '1']);
  const after = slideTo(kind, before, percent, available);
  expect(written(after)).toEqual(expected);
  expect(after.sliderValue).toBe(percent);
});

test.each([
  ['limit buy', BuyLimitPrice, { quantity: 4, price: 2.5 }, '0.1'],
  ['limit sale', SellLimitPrice, { quantity: 4, price: 2.5 }, '0.1'],
  ['market buy', BuyMarketPrice, { amount: 10 }, '0.1'],
  ['market sale', SellMarketPrice, { quantity: 4, amount: 4 }, '0.04'],
])('a %s sends its own figures, and loses 1 %%', (_, kind, sent, fee) => {
  const fields = fieldsOf(['2.5', '4', '10']);
  const { direction, orderType } = kind;
  const currencyPair = 'ZHIX/QEL';
  const order = { currencyPair, direction, orderType, ...sent };
  expect(requestOf(kind, fields, currencyPair)).toEqual(order);
  expect(feeOf(kind, fields)).toBe(fee);
});

const holding = (assetCode: string, canTradingAmount?: number) => ({
  id: assetCode,
  assetCode,
  totalAmount: 9,
  availableAmount: 9,
  canTradingAmount,
});

test.each([
  ['QEL pays what is bought', [holding('QEL', 5), holding('ZHIX', 3)], 0, '5'],
  ['the product is what is sold', [holding('QEL', 5), holding('ZHIX', 1e-7)], 1, '0.0000001'],
  ['a holding that may not be traded', [holding('ZHIX')], 1, '0'],
  ['no holding', [], 0, '0'],
] as const)('what can be spent: %s', (_, userAssets, direction, expected) => {
  expect(spendable(userAssets, direction, 'ZHIX/QEL')).toBe(expected);
});

const WINDOW = { openHour: 9, closeHour: 18, closingTime: 0, nextOpeningTime: 0, countdown: null };
const LIMITS = { limitDown: 10, limitUp: 15, openHour: 9, closeHour: 18 };
const open = { window: { ...WINDOW, isOpen: true }, limits: LIMITS };
const closed = { window: { ...WINDOW, isOpen: false }, limits: LIMITS };
const broken = { ...open, limits: { ...LIMITS, limitUp: 0 } };
const RANGE = { min: 10, max: 15, unit: 'QEL' };

test.each([
  ['nobody knows the hours', BuyLimitPrice, ['12', '1', ''], null, '5', ['session.loadFailed']],
  [
    'it is too late',
    BuyLimitPrice,
    ['12', '1', ''],
    closed,
    '5',
    ['session.hours', { open: '09:00', close: '18:00' }],
  ],
  [
    'there is no QEL',
    BuyLimitPrice,
    ['12', '1', ''],
    open,
    '0',
    ['trade.insufficient', { unit: 'QEL' }],
  ],
  [
    'there is no product',
    SellMarketPrice,
    ['', '1', ''],
    open,
    '0',
    ['trade.insufficient', { unit: 'ZHIX' }],
  ],
  ['the price is missing', BuyLimitPrice, ['', '1', ''], open, '5', ['trade.enterPrice', RANGE]],
  [
    'the band is broken',
    BuyLimitPrice,
    ['12', '1', ''],
    broken,
    '5',
    ['session.loadFailed', { ...RANGE, max: 0 }],
  ],
  [
    'the price is too low',
    SellLimitPrice,
    ['9.999', '1', ''],
    open,
    '5',
    ['trade.priceOutOfRange', RANGE],
  ],
  ['the quantity is missing', SellLimitPrice, ['10', '', ''], open, '5', ['trade.enterAmount']],
  ['the total is missing', BuyMarketPrice, ['', '', ''], open, '5', ['trade.enterTotal']],
  ['nothing is wrong', BuyLimitPrice, ['15', '0.1', ''], open, '5', undefined],
  ['the market needs no price', BuyMarketPrice, ['99', '', '3'], open, '5', undefined],
] as const)('an order is judged: %s', (_, kind, fields, session, available, expected) => {
  const order = requestOf(kind, fieldsOf(fields), 'ZHIX/QEL');
  const problem = problemOf(order, session, available);
  expect(problem).toEqual(expected && [`trade:market.${expected[0]}`, ...expected.slice(1)]);
});
