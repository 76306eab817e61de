import crypto from 'node:crypto';
import type { QelPayOrder } from '@/features/wallet/cashier/api';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';

type MerchantOrder = QelPayOrder & {
  transactionNo: string;
  varnelOrderNo: string;
  /** Account that pays the order. */
  accountId?: string;
};

declare module '../base/world' {
  interface World {
    merchantOrders: MerchantOrder[];
    merchantKey: { publicKey: crypto.KeyObject; privateKey: crypto.KeyObject };
  }
}

const STATUS_CHANGED: RefusalRow = [5013, '订单状态已变更', 'The order has changed'];

/** Time until a confirmed payment is settled. */
const SETTLING_MS = 3000;

/**
 * Decrypts a key with RSAES-PKCS1-v1_5. The padding is removed by hand, as newer versions of
 * Node.js refuse to.
 */
const decryptKey = ({ merchantKey }: World, encrypted: string) => {
  const key = { key: merchantKey.privateKey, padding: crypto.constants.RSA_NO_PADDING };
  const block = crypto.privateDecrypt(key, Buffer.from(encrypted, 'base64'));
  const end = block.indexOf(0, 2);
  if (block[0] !== 0 || block[1] !== 2 || end < 10) throw new Error('Invalid encrypted key');
  return block.subarray(end + 1).toString();
};

const decrypt = (text: string, key: string) => {
  const decipher = crypto.createDecipheriv('aes-256-ecb', Buffer.from(key, 'hex'), null);
  return decipher.update(text, 'base64', 'utf8') + decipher.final('utf8');
};

/** Deducts the price, or fails if the balance is too low. */
const settle = (world: World, order: MerchantOrder, accountId: string) => {
  const cost = amount(order.amount);
  if (cost > world.ledger.available(accountId, QEL)) {
    Object.assign(order, { orderStatus: 'F', isReCharge: true });
    return;
  }
  order.orderStatus = 'S';
  world.ledger.post({
    accountId,
    asset: QEL,
    change: -cost,
    type: 'transferOut',
    businessId: order.varnelOrderNo,
    description: order.merchantName,
  });
};

/** Merchant orders, which are paid in QEL. */
export const merchants = topic({
  create: () => ({
    // order that the test game pays
    merchantOrders: [
      {
        merchantName: '梧桐书店',
        productName: '年度会员',
        amount: 88,
        orderStatus: 'W',
        transactionNo: 'T1',
        varnelOrderNo: 'V1',
      },
    ],
    merchantKey: crypto.generateKeyPairSync('rsa', { modulusLength: 2048 }),
  }),
  routes: ({ bare }) => {
    const find = (world: World, transactionNo: string, varnelOrderNo: string) =>
      world.merchantOrders.find(
        order => order.transactionNo === transactionNo && order.varnelOrderNo === varnelOrderNo,
      ) ?? refuse('notFound');

    bare.post('/qel/qelPay/queryOrderInfo', call => {
      void call.account;
      return find(call.world, call.text('transactionNo'), call.text('varnelOrderNo'));
    });

    bare.post('/qel/system/config/getPublicRsaKey', call => {
      void call.account;
      const { publicKey } = call.world.merchantKey;
      return publicKey.export({ type: 'spki', format: 'der' }).toString('base64');
    });

    bare.post('/qel/qelPay/confirmPay', call => {
      const { world, account } = call;
      const order = find(world, call.text('transactionNo'), call.text('varnelOrderNo'));
      if (order.orderStatus !== 'W') refuse(STATUS_CHANGED);
      const key = decryptKey(world, call.header('X-Api-Secret-AES'));
      const password = call.text('payPassword');
      const isValid = password
        ? decrypt(password, key) === account.payPassword
        : order.freePassword;
      if (!isValid) refuse('wrongPayPassword');
      order.orderStatus = 'P';
      world.due.after(SETTLING_MS, () => settle(world, order, account.id));
      return true;
    });
  },
  controls: world => ({
    /** Creates a merchant order and returns the two numbers that are needed for paying it. */
    placeMerchantOrder: (order: Partial<QelPayOrder> = {}) => {
      const placed: MerchantOrder = {
        merchantName: '梧桐书店',
        productName: '年度会员',
        amount: 88,
        ...order,
        orderStatus: 'W',
        transactionNo: `T${world.ids.next()}`,
        varnelOrderNo: `V${world.ids.next()}`,
      };
      world.merchantOrders.push(placed);
      return { transactionNo: placed.transactionNo, varnelOrderNo: placed.varnelOrderNo };
    },
  }),
});
