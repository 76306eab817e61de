import { amount, toNumber } from '../ledger/amounts';
import { createWorld } from '../world';
import { cancelOrder, fillOrder, openOrder } from './orders';

const PAIR = 'ZHIX/QEL';

/**
 * Changes of the available QEL and product after opening, partly filling and cancelling an order.
 */
test.each([
  ['buyer', 0, 0.25, [-3, 0], [-2.8, 3.96], [-1, 3.96]],
  ['seller', 1, 0.35, [0, -10], [1.386, -10], [1.386, -4]],
] as const)(
  'an order of a %s reserves its maximum cost, and no more',
  (_, direction, price, ...steps) => {
    const world = createWorld('');
    const accountId = world.accounts.all[0]?.id ?? '';
    const available = () =>
      ['QEL', 'ZHIX'].map(asset => world.ledger.available(accountId, asset, 'circulation'));
    const before = available();
    const change = () => available().map((now, index) => toNumber(now - (before[index] ?? 0n)));

    const order = openOrder(world, {
      id: 'order',
      requestId: '',
      accountId,
      pair: PAIR,
      direction,
      type: 1,
      time: 0,
      expires: 0,
      price: amount(0.3),
      quantity: amount(10),
    });
    const opened = change();
    fillOrder(world, order, { price: amount(price), quantity: amount(4) });
    const filled = change();
    cancelOrder(world, order);
    expect([opened, filled, change()]).toEqual(steps);
  },
);
