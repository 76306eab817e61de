/*
 * Sells game items for QEL and lets the game poll the outcome. A purchase starts as pending with
 * its price on hold, and a delayed task then completes or fails it. The ledger is charged only on
 * success. Purchases are kept in the world, where the status route finds them by id and account.
 */
import type { World } from '../base/world';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse } from '../http/refusal';
import { amount, toNumber } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import { checkTotp } from '../login/proofs';

/** Items that players can buy in a game. */
const ITEMS = [
  {
    id: '501',
    name: ['延时卡', 'Extra time'],
    about: ['对局延长 15 秒', '15 seconds more'],
    price: 6,
  },
  { id: '502', name: ['双倍卡', 'Double'], about: ['本轮收益翻倍', 'Doubles a profit'], price: 18 },
  { id: '503', name: ['护盾', 'Shield'], about: ['抵消一次亏损', 'Forgives one loss'], price: 12 },
] as const;

type Item = (typeof ITEMS)[number];

/** Status 1 pending, 2 completed, 3 failed. */
export type Purchase = {
  id: string;
  accountId: string;
  itemId: string;
  quantity: number;
  status: 1 | 2 | 3;
};

/** Duration of a purchase, during which the game polls its status. */
const DELIVERY_MS = 1500;

const toRecord = (call: Call, { id, name, about, price }: Item) => {
  const language = call.isEnglish ? 1 : 0;
  return { itemId: id, name: name[language], description: about[language], price, currency: QEL };
};

/**
 * Converting to text lets both 501 and "501" find the item.
 */
const findItem = (id: unknown) => ITEMS.find(item => item.id === String(id)) ?? refuse('notFound');

const buy = ({ world, account }: Call, item: Item, quantity: number) => {
  // Ledger amounts are bigint, so the price is converted before it is compared: two Double cards
  // make 18 * 2 = 36.
  const price = amount(item.price * quantity);
  if (quantity < 1 || price > world.ledger.available(account.id, QEL)) refuse('tooLittle');
  const purchase: Purchase = {
    id: world.ids.next(),
    accountId: account.id,
    itemId: item.id,
    quantity,
    status: 1,
  };
  // Account and asset are shared by the hold, its release and the final charge, so that all three
  // concern the same balance.
  const hold = { accountId: account.id, asset: QEL };
  world.purchases.push(purchase);
  world.ledger.hold(purchase.id, { ...hold, amount: price });
  // The outcome is read when the delay ends, so a change of `deliversItems` also affects purchases
  // that are still pending. The hold is set to zero under the same purchase id in both cases; a
  // failed purchase posts no charge.
  world.due.after(DELIVERY_MS, () => {
    purchase.status = world.deliversItems ? 2 : 3;
    world.ledger.hold(purchase.id, { ...hold, amount: 0n });
    if (purchase.status === 2) {
      const paid = { type: 'gameConsumption', businessId: purchase.id } as const;
      world.ledger.post({ ...hold, ...paid, change: -price });
    }
  });
  // The answer leaves while the status is still 1, which is why the game has to poll.
  return { purchaseId: purchase.id };
};

export const itemRoutes = ({ get, post }: Api) => {
  post('/game/item/page', call =>
    pageOf(
      call,
      ITEMS.map(item => toRecord(call, item)),
    ),
  );
  get('/game/item/detail/:id', call => toRecord(call, findItem(call.param('id'))));
  get<boolean>('/game/item/password-free-check', () => false);
  get('/game/item/subscription/:id', call => {
    const { id: itemId } = findItem(call.param('id'));
    return { itemId, subscribed: false };
  });

  post<{ purchaseId: string }>('/game/item/purchase', call => {
    const item = findItem(call.fields.itemId);
    // The password and the one-time code are checked before `buy`, so a refused payment creates no
    // purchase and holds nothing.
    if (call.text('payPassword') !== call.account.payPassword) refuse('wrongPassword');
    checkTotp(call, call.account, 'pay');
    return buy(call, item, 1);
  });
  post<{ purchaseId: string }>('/game/item/purchase/multi-currency', call =>
    buy(call, findItem(call.fields.itemId), call.number('quantity')),
  );
  get('/game/item/purchase/:id', call => {
    // Another account's purchase is treated like an unknown id.
    const own = call.world.purchases.find(
      ({ id, accountId }) => id === call.param('id') && accountId === call.account.id,
    );
    const { status, itemId, id } = own ?? refuse('notFound');
    // The item number uses the last eight characters of the id: "1234567890" gives "N34567890".
    return { status, itemId, itemNo: `N${id.slice(-8)}` };
  });

  get('/user-assets/current/user', ({ world, account }) => ({
    availableAmount: toNumber(world.ledger.available(account.id, QEL)),
  }));
};

export const itemControls = (world: World) => ({
  /** Makes all further item purchases succeed or fail. */
  deliverItems: (delivers: boolean) => {
    // This applies to the whole world, not to one account.
    world.deliversItems = delivers;
  },
});
