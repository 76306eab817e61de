/*
 * Finds what an account still has to settle, and clears it on request. The list for the user and
 * the clearing share the same two queries, for open orders and for assets with a balance, so both
 * follow one definition of what is left. An empty list means that nothing stands in the way.
 */
import type { MigrationObstacle } from '@/features/account/api';
import type { Account } from '../accounts/accounts';
import { toNumber } from '../ledger/amounts';
import { cancelOrder, isOpen } from '../market/orders';
import type { World } from '../base/world';

const openOrders = ({ orders }: World, { id }: Account) =>
  orders.filter(order => order.accountId === id && isOpen(order));

/**
 * Balances are bigints, hence 0n. A negative total counts as a holding as well.
 */
const holdings = ({ ledger }: World, { id }: Account) =>
  ledger
    .assets(id)
    .map(asset => ({ asset, balance: ledger.total(id, asset) }))
    .filter(({ balance }) => balance !== 0n);

/** Open orders and assets that an account must settle before it can be deleted or moved. */
export const obstacles = (
  world: World,
  account: Account,
  english: boolean,
): MigrationObstacle[] => {
  const found: MigrationObstacle[] = [];
  const open = openOrders(world, account).length;
  if (open) {
    found.push({
      businessType: english ? 'Open orders' : '未完成订单',
      businessTypeDesc: english ? `${open} open` : `${open} 笔未完成`,
    });
  }
  const assets = holdings(world, account);
  if (assets.length) {
    found.push({
      businessType: english ? 'Remaining assets' : '剩余资产',
      businessTypeDesc: assets
        .map(({ asset, balance }) => `${toNumber(balance)} ${asset}`)
        .join(', '),
    });
  }
  return found;
};

/** Cancels all orders and gives up all assets. */
export const abandonAll = (world: World, account: Account) => {
  // Orders go first: the holdings are read afterwards and so include whatever cancelling puts back
  // into the ledger.
  openOrders(world, account).forEach(order => cancelOrder(world, order));
  const { id: accountId } = account;
  for (const { asset } of holdings(world, account)) {
    for (const library of ['fixed', 'circulation'] as const) {
      // The change is the negated balance, so 250n is posted as -250n. Each library has its own
      // balance and needs its own entry.
      const change = -world.ledger.balance(accountId, asset, library);
      // An asset may lie in just one of the libraries; the other gets no entry of zero.
      if (change === 0n) continue;
      world.ledger.post({ accountId, asset, library, change, type: 'transfer', businessId: '' });
    }
  }
};
