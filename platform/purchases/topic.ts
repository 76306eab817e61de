/*
 * Sells QEL through orders that are opened, paid and then credited to the ledger. An ordinary
 * order starts as pending, may move to paying, and is credited by the Alipay notification or the
 * PayPal endpoint unless it is cancelled or expires first. App Store purchases have a separate
 * order that holds the product; reporting its transaction opens a recharge order and credits it at
 * once. Both ways end in credit, which also lowers the day's quota.
 */
import type { RechargeOrderRecord } from '@/features/wallet/api';
import type { Account } from '../accounts/accounts';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { pageOf } from '../http/page';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount, toNumber } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import { priceIn } from './prices';
import { seedPurchases } from './seeds';

/**
 * Links an account to a product until the transaction is reported. The recharge order is created
 * at that point and has an id of its own.
 */
type AppleOrder = {
  no: string;
  accountId: string;
  productId: string;
  /** Transaction id of the App Store, once it has been reported. */
  transactionId?: string;
};

declare module '../base/world' {
  interface World {
    /** Newest first. */
    rechargeOrders: RechargeOrderRecord[];
    appleOrders: AppleOrder[];
    /** Stock of App Store products by product id. */
    appleStock: Record<string, number>;
    /** Price of one QEL in yuan, and the quantity that can still be bought today. */
    qelPrice: number;
    /**
     * Lowered when an order is credited, not when it is saved.
     */
    quota: number;
  }
}

const DAY_QUOTA: RefusalRow = [4021, '超出今日可买入数量', 'This is more than can be bought today'];
const NOT_PAYABLE: RefusalRow = [4022, '订单已不可支付', 'This order can no longer be paid'];
const ALREADY_CREDITED: RefusalRow = [
  4023,
  '该笔交易已处理',
  'This transaction has been credited already',
];

/**
 * Pending and paying are the open states; the other three are final. Seeded orders use the same
 * numbers.
 */
const STATUS = { pending: 0, paying: 1, done: 5, cancelled: 9, unpaid: 10 } as const;

/** Time after which an unpaid order expires. */
const PAYMENT_PERIOD_MS = 30 * 60_000;

/**
 * The number at the end of an id is also the quantity of QEL, which report reads back from it.
 */
const PRODUCTS = ['6', '18', '68', '128', '327', '648'].map(
  price => `com.brellonix.app.qel_${price}`,
);

/**
 * Changes the order in place, so the list in the world and a waiting expiry timer see the new
 * status.
 */
const change = ({ clock }: World, order: RechargeOrderRecord, status: number) =>
  Object.assign(order, { status, updateTime: clock.write() });

/**
 * Does not look at the current status, so callers must make sure that the order has not been
 * credited; a second call would post the purchase again.
 */
const credit = (world: World, order: RechargeOrderRecord) => {
  change(world, order, STATUS.done);
  world.ledger.post({
    accountId: order.userId,
    asset: QEL,
    change: amount(order.amount),
    type: 'purchase',
    businessId: order.id,
    fee: 0,
  });
  // Orders are checked against the quota one by one when saved. With 50,000 left, two orders of
  // 30,000 can both be open; crediting them leaves 20,000 and then 0 rather than a negative
  // number.
  world.quota = Math.max(0, world.quota - order.amount);
};

const isOpen = ({ status }: RechargeOrderRecord) =>
  status === STATUS.pending || status === STATUS.paying;

type NewOrder = Pick<RechargeOrderRecord, 'amount' | 'rechargeType'> & {
  currency?: string;
  /** Price of one QEL, if it differs from the platform's price. */
  price?: number;
};

/**
 * The default price is worked out when none is given, and an unknown currency is refused there,
 * before anything is stored. With QEL at 1.02 yuan, one costs 0.1417 USD, so 100 of them cost
 * 14.17.
 */
const openOrder = (
  world: World,
  account: Account,
  { amount: quantity, rechargeType, currency = 'CNY', price = priceIn(world, currency) }: NewOrder,
): RechargeOrderRecord => {
  const order: RechargeOrderRecord = {
    id: world.ids.next(),
    userId: account.id,
    username: account.phone || account.email,
    amount: quantity,
    currency,
    moneyAmount: Number((quantity * price).toFixed(2)),
    computingPowerPrice: price,
    rechargeType,
    status: STATUS.pending,
    createTime: world.clock.write(),
  };
  // Keeps the list newest first, which the order page relies on.
  world.rechargeOrders.unshift(order);
  return order;
};

/** Purchases of QEL with Alipay, PayPal or the App Store. */
export const purchases = topic({
  // The stock counts down from 40 by position, except that the fourth product, 128, starts at 0
  // and is sold out.
  create: () => ({
    rechargeOrders: [],
    appleOrders: [],
    appleStock: Object.fromEntries(PRODUCTS.map((id, index) => [id, index === 3 ? 0 : 40 - index])),
    qelPrice: 1.02,
    quota: 50_000,
  }),
  seed: seedPurchases,
  routes: ({ get, post, bare }) => {
    get('/computing/center/pricing/model/calculate/:currency', call =>
      priceIn(call.world, call.param('currency')),
    );
    get('/recharge/qel/quota/remainingQuota', ({ world }) => world.quota);

    post('/user/recharge/order/save', call => {
      const quantity = call.number('amount');
      // Both checks come before openOrder, so a refused request leaves no order behind.
      if (quantity <= 0) refuse('badRequest', 'amount');
      if (quantity > call.world.quota) refuse(DAY_QUOTA);
      const order = openOrder(call.world, call.account, {
        amount: quantity,
        rechargeType: call.number('rechargeType'),
        currency: call.text('currency'),
      });
      // The timer holds the order itself. By the time it runs, the order may be done or cancelled,
      // and isOpen then leaves it as it is.
      call.world.due.after(PAYMENT_PERIOD_MS, () => {
        if (isOpen(order)) change(call.world, order, STATUS.unpaid);
      });
      return order;
    });

    post('/user/recharge/order/page', call => {
      const { id, startTime, endTime } = call.fields;
      // The first ten characters are the date. Dates are compared as text, and both ends of the
      // range are included.
      const day = ({ createTime }: RechargeOrderRecord) => createTime.slice(0, 10);
      return pageOf(
        call,
        call.world.rechargeOrders.filter(
          order =>
            order.userId === call.account.id &&
            (!id || order.id === id) &&
            (!startTime || day(order) >= String(startTime)) &&
            (!endTime || day(order) <= String(endTime)),
        ),
      );
    });

    // An order of another account gets the same answer as one that does not exist.
    const ownOrder = (world: World, account: Account, id: string) =>
      world.rechargeOrders.find(order => order.id === id && order.userId === account.id) ??
      refuse('notFound');

    post('/user/recharge/order/pay', call => {
      const order = ownOrder(call.world, call.account, call.text('id'));
      // An order that is already paying passes as well, so a payment can be started again.
      if (!isOpen(order)) refuse(NOT_PAYABLE);
      change(call.world, order, STATUS.paying);
      // The order's id travels as out_trade_no inside biz_content, where the notification endpoint
      // looks for it.
      const text = new URLSearchParams({
        app_id: '2026000000000000',
        biz_content: JSON.stringify({ out_trade_no: order.id, total_amount: order.moneyAmount }),
        notify_url: `${call.world.address}/alipay/notify`,
        sign: 'sample',
      });
      // A Response of its own is needed because the payment text is sent as plain text.
      return new Response(text.toString(), { headers: { 'Content-Type': 'text/plain' } });
    });

    /** Payment notification of Alipay. The signature is not checked. */
    bare.post('/alipay/notify', async ({ world, context }) => {
      const sent = new URLSearchParams(await context.req.text());
      // Without biz_content the id is undefined and no order matches.
      const { out_trade_no: id } = JSON.parse(sent.get('biz_content') ?? '{}') as {
        out_trade_no?: string;
      };
      const order = world.rechargeOrders.find(known => known.id === id);
      // A repeated notification finds the order done and credits nothing, yet it is still answered
      // with success.
      if (order && isOpen(order)) credit(world, order);
      return new Response('success', { headers: { 'Access-Control-Allow-Origin': '*' } });
    });

    /** Completes a PayPal payment and returns its transaction id. */
    post('/user/recharge/order/paypal', call => {
      const order = ownOrder(call.world, call.account, call.text('id'));
      if (!isOpen(order)) refuse(NOT_PAYABLE);
      credit(call.world, order);
      return `PP-${order.id}`;
    });

    post('/user/recharge/order/cancel', call => {
      const order = ownOrder(call.world, call.account, call.text('id'));
      // Stricter than isOpen: once payment has started, the order can no longer be cancelled.
      if (order.status !== STATUS.pending) refuse(NOT_PAYABLE);
      change(call.world, order, STATUS.cancelled);
      return true;
    });

    post('/appleProduct/getAppleProductPage', call =>
      pageOf(
        call,
        Object.entries(call.world.appleStock).map(([productAppleId, remainStock]) => ({
          productAppleId,
          remainStock,
        })),
      ),
    );
    post('/appleOrder/createOrder', ({ world, account, fields }) => {
      const productId = String(fields.appleProductId);
      // Refuses an unknown product and one with a stock of 0 alike. The stock itself goes down
      // when the purchase is reported.
      if (!world.appleStock[productId]) refuse('notFound');
      const order: AppleOrder = { no: world.ids.next(), accountId: account.id, productId };
      world.appleOrders.push(order);
      return order.no;
    });

    /** Credits an App Store purchase. A transaction can only be used once, for one order. */
    const report = (world: World, account: Account, no: string, transactionId: string) => {
      const order =
        world.appleOrders.find(known => known.no === no && known.accountId === account.id) ??
        refuse('notFound');
      // Repeating a report succeeds without a second credit. This must come before the next check,
      // which would find the order's own transaction and refuse it.
      if (order.transactionId === transactionId) return true;
      // Searches the orders of all accounts, so a transaction used by one account is refused for
      // another.
      const isKnown = world.appleOrders.some(other => other.transactionId === transactionId);
      if (order.transactionId || isKnown) refuse(ALREADY_CREDITED);
      // Recorded before the credit, so that later reports find it.
      order.transactionId = transactionId;
      // Takes the digits at the end of the product id: an id ending in _68 gives 68 QEL.
      const quantity = Number(/(\d+)$/.exec(order.productId)?.[1]);
      world.appleStock[order.productId] = (world.appleStock[order.productId] ?? 1) - 1;
      // The App Store price is one yuan per QEL instead of the platform's price, so 68 QEL cost
      // 68.00 and not 69.36. The order is credited straight away and needs no expiry timer.
      credit(world, openOrder(world, account, { amount: quantity, rechargeType: 5, price: 1 }));
      return true;
    };
    get('/appleOrder/updateOrder', call =>
      report(call.world, call.account, call.text('orderNo'), call.text('appleOrderNo')),
    );
    // Does the same as updateOrder, so an app may report a purchase through either endpoint, or
    // both, and is credited once.
    post('/appleOrder/compensateOrder', call =>
      report(call.world, call.account, call.text('orderNo'), call.text('appleOrderNo')),
    );
  },
  controls: world => ({
    /** QEL balance of an account in the fixed library. */
    balance: (accountId: string) => toNumber(world.ledger.balance(accountId, QEL)),
  }),
});
