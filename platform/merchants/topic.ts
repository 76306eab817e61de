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
  /** Who pays it. */
  accountId?: string;
};

declare module '../base/world' {
  interface World {
    merchantOrders: MerchantOrder[];
    merchantKey: { publicKey: crypto.KeyObject; privateKey: crypto.KeyObject };
  }
}

const NOT_OPEN: RefusalRow = [5013, '订单状态已变更', 'The order has changed'];

/** How long a payment takes on its way. */
const SETTLING_MS = 3000;

/** RSAES-PKCS1-v1_5, with the padding taken off by hand: newer runtimes refuse to. */
const unwrap = ({ merchantKey }: World, wrapped: string) => {
  const key = { key: merchantKey.privateKey, padding: crypto.constants.RSA_NO_PADDING };
  const block = crypto.privateDecrypt(key, Buffer.from(wrapped, 'base64'));
  const end = block.indexOf(0, 2);
  if (block[0] !== 0 || block[1] !== 2 || end < 10) throw new Error('This is no wrapped key');
  return block.subarray(end + 1).toString();
};

const decrypt = (text: string, key: string) => {
  const decipher = crypto.createDecipheriv('aes-256-ecb', Buffer.from(key, 'hex'), null);
  return decipher.update(text, 'base64', 'utf8') + decipher.final('utf8');
};

/** Takes the money, or finds that there is too little. */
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

/** Orders of merchants that are paid in QEL. */
export const merchants = topic({
  create: () => ({
    // the game's own page pays this one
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
      if (order.orderStatus !== 'W') refuse(NOT_OPEN);
      const key = unwrap(world, call.header('X-Api-Secret-AES'));
      const password = call.text('payPassword');
      const isRight = password
        ? decrypt(password, key) === account.payPassword
        : order.freePassword;
      if (!isRight) refuse('wrongPayPassword');
      order.orderStatus = 'P';
      world.due.after(SETTLING_MS, () => settle(world, order, account.id));
      return true;
    });
  },
  controls: world => ({
    /** A merchant asks for an amount; whoever has the two numbers can pay it. */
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
