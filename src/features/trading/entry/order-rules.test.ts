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

type Values = readonly [price: string, amount: string, total: string];

const fieldsOf = ([price, amount, total]: Values): OrderFields => ({
  price,
  amount,
  total,
  sliderValue: 0,
});
const valuesOf = ({ price, amount, total }: OrderFields): Values => [price, amount, total];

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

test.each<[string, Values, OrderField, string, Values]>([
  ['a quantity updates the total', ['0.1', '', ''], 'amount', '3', ['0.1', '3', '0.3']],
  ['a price updates the total', ['', '4', ''], 'price', '2.5', ['2.5', '4', '10']],
  ['a price without a quantity keeps the total', ['', '', '7'], 'price', '2', ['2', '', '7']],
  ['clearing the price clears the total', ['2', '4', '8'], 'price', '', ['', '4', '']],
  ['a total updates the quantity', ['4', '', ''], 'total', '10', ['4', '2.5', '10']],
  ['the quantity is rounded down', ['3', '', ''], 'total', '20', ['3', '6.66666666', '20']],
  ['clearing the total clears the quantity', ['4', '2.5', '10'], 'total', '', ['4', '', '']],
  ['a price of 0 gives a quantity of 0', ['0', '', ''], 'total', '10', ['0', '0', '10']],
  [
    'a small total has no exponent',
    ['0.001', '', ''],
    'amount',
    '0.00001',
    ['0.001', '0.00001', '0.00000001'],
  ],
  [
    'a digit of a small total is deleted',
    ['0.001', '0.00001', '0.00000001'],
    'total',
    '0.000',
    ['0.001', '0', '0.000'],
  ],
  [
    'large amounts keep all digits',
    ['1.001', '', ''],
    'amount',
    '12345678901.12345',
    ['1.001', '12345678901.12345', '12358024580.02457345'],
  ],
])('limit order: %s', (_, before, field, value, after) => {
  expect(valuesOf(typeInto(BuyLimitPrice, fieldsOf(before), field, value))).toEqual(after);
});

test.each([
  [
    'buys what the selected share of the balance can pay for',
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
  ['sells without a price', SellLimitPrice, '', 100, '4', ['', '4', '0']],
  ['spends a share in a market order', BuyMarketPrice, '9', 33, '10', ['9', '', '3.3']],
  ['sells all in a market order', SellMarketPrice, '9', 100, '0.12345678', ['9', '0.12345678', '']],
  ['clears the fields at 0 %', SellMarketPrice, '9', 0, '5', ['9', '', '']],
] as const)('the slider %s', (_, kind, price, percent, available, expected) => {
  const before = fieldsOf([price, '1', '1']);
  const after = slideTo(kind, before, percent, available);
  expect(valuesOf(after)).toEqual(expected);
  expect(after.sliderValue).toBe(percent);
});

test.each([
  ['limit buy', BuyLimitPrice, { quantity: 4, price: 2.5 }, '0.1'],
  ['limit sale', SellLimitPrice, { quantity: 4, price: 2.5 }, '0.1'],
  ['market buy', BuyMarketPrice, { amount: 10 }, '0.1'],
  ['market sale', SellMarketPrice, { quantity: 4, amount: 4 }, '0.04'],
])('a %s sends the right fields and has a fee of 1 %%', (_, kind, sent, fee) => {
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
  ['QEL for buying', [holding('QEL', 5), holding('ZHIX', 3)], 0, '5'],
  ['the product for selling', [holding('QEL', 5), holding('ZHIX', 1e-7)], 1, '0.0000001'],
  ['a holding that is not tradable', [holding('ZHIX')], 1, '0'],
  ['no holding', [], 0, '0'],
] as const)('tradable balance: %s', (_, userAssets, direction, expected) => {
  expect(spendable(userAssets, direction, 'ZHIX/QEL')).toBe(expected);
});

const WINDOW = { openHour: 9, closeHour: 18, closingTime: 0, nextOpeningTime: 0, countdown: null };
const LIMITS = { limitDown: 10, limitUp: 15, openHour: 9, closeHour: 18 };
const open = { window: { ...WINDOW, isOpen: true }, limits: LIMITS };
const closed = { window: { ...WINDOW, isOpen: false }, limits: LIMITS };
const invalidLimits = { ...open, limits: { ...LIMITS, limitUp: 0 } };
const RANGE = { min: 10, max: 15, unit: 'QEL' };

test.each([
  ['the hours are unknown', BuyLimitPrice, ['12', '1', ''], null, '5', ['session.loadFailed']],
  [
    'the market is closed',
    BuyLimitPrice,
    ['12', '1', ''],
    closed,
    '5',
    ['session.hours', { open: '09:00', close: '18:00' }],
  ],
  [
    'the user has no QEL',
    BuyLimitPrice,
    ['12', '1', ''],
    open,
    '0',
    ['trade.insufficient', { unit: 'QEL' }],
  ],
  [
    'the user has nothing to sell',
    SellMarketPrice,
    ['', '1', ''],
    open,
    '0',
    ['trade.insufficient', { unit: 'ZHIX' }],
  ],
  ['the price is missing', BuyLimitPrice, ['', '1', ''], open, '5', ['trade.enterPrice', RANGE]],
  [
    'the price limits are invalid',
    BuyLimitPrice,
    ['12', '1', ''],
    invalidLimits,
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
  ['a valid limit order', BuyLimitPrice, ['15', '0.1', ''], open, '5', undefined],
  ['the price of a market order is ignored', BuyMarketPrice, ['99', '', '3'], open, '5', undefined],
] as const)('order validation: %s', (_, kind, fields, session, available, expected) => {
  const order = requestOf(kind, fieldsOf(fields), 'ZHIX/QEL');
  const problem = problemOf(order, session, available);
  expect(problem).toEqual(expected && [`trade:market.${expected[0]}`, ...expected.slice(1)]);
});
