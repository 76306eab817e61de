import type { InvoiceRecord } from '@/features/transfer/api';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import { paper } from '../files/papers';
import type { Call } from '../http/call';
import { refuse, type RefusalRow } from '../http/refusal';
import { STATUS, type PersonalTransfer } from '../transfers/personal';

declare module '../base/world' {
  interface World {
    /** By the withdrawal or the transfer that they are for. */
    invoices: Map<string, InvoiceRecord>;
  }
}

const ASKED: RefusalRow = [5021, '该流转已申请开票', 'An invoice has been asked for already'];

const NONE = 1;
const AWAITED = 2;
const THERE = 3;

/** The app knows to whom invoices of withdrawals are made out. */
const NO_HEADER = { invoiceType: 1, headerType: 2, headerName: '', taxId: '' };

const TYPES = ['电子普通发票', '电子专用发票'];
const HEADERS = ['个人', '企业', '个体工商户'];

/** How long the platform takes for an invoice. */
const WRITING_MS = 2 * 60_000;

const issue = (world: World, transfer: PersonalTransfer) => {
  const invoice = world.invoices.get(transfer.id);
  if (!invoice || transfer.invoiceStatus !== AWAITED) return;
  const place = `${PICTURES}/invoices/${transfer.id}.png`;
  world.files.put(place, paper);
  invoice.invoiceFileUrl = world.address + place;
  transfer.invoiceStatus = THERE;
};

/** Users write invoices for withdrawals; the platform writes those for transfers, to the recipient. */
export const invoices = topic({
  create: () => ({ invoices: new Map() }),
  /** What the first account has received has one of each kind, and its withdrawals have theirs. */
  seed: world => {
    const own = `${PICTURES}/invoices/withdrawal.png`;
    world.files.put(own, paper);
    world.withdrawals
      .filter(({ invoiceStatus }) => invoiceStatus === THERE)
      .forEach(({ id }) =>
        world.invoices.set(id, { ...NO_HEADER, invoiceFileUrls: [world.address + own] }),
      );
    const received = world.transfers.filter(
      ({ toId, status }) => toId === world.accounts.all[0]?.id && status === STATUS.done,
    );
    received.slice(1, 3).forEach((transfer, place) => {
      world.invoices.set(transfer.id, {
        ...{ invoiceType: 1, invoiceTypeDesc: TYPES[0] },
        ...{ headerType: 2, headerTypeDesc: HEADERS[1] },
        headerName: '上海晓岚数据服务有限公司',
        taxId: '91310105MA1FW8KX3T',
      });
      transfer.invoiceStatus = AWAITED;
      if (place === 1) issue(world, transfer);
    });
  },
  routes: ({ get, post }) => {
    const ownWithdrawal = ({ world, account }: Call, id: string) =>
      world.withdrawals.find(order => order.id === id && order.userId === account.id);
    const ownTransfer = ({ world, account }: Call, id: string) =>
      world.transfers.find(transfer => transfer.id === id && transfer.toId === account.id);

    get<InvoiceRecord>('/invoice/record/detail/:id', call => {
      const id = call.param('id');
      const invoice = call.world.invoices.get(id);
      if (invoice && (ownTransfer(call, id) ?? ownWithdrawal(call, id))) return invoice;
      return ownWithdrawal(call, id) ? { ...NO_HEADER, invoiceFileUrls: [] } : refuse('notFound');
    });

    post('/invoice/record/apply', call => {
      const { world } = call;
      const transfer = ownTransfer(call, call.text('businessId')) ?? refuse('notFound');
      if (transfer.status !== STATUS.done) refuse('notFound');
      if ((transfer.invoiceStatus ?? NONE) !== NONE) refuse(ASKED);
      const [invoiceType, headerType] = [call.number('invoiceType'), call.number('headerType')];
      world.invoices.set(transfer.id, {
        ...{ invoiceType, invoiceTypeDesc: TYPES[invoiceType - 1] },
        ...{ headerType, headerTypeDesc: HEADERS[headerType - 1] },
        headerName: call.text('headerName') || refuse('badRequest', 'headerName'),
        taxId: call.text('taxId'),
      });
      transfer.invoiceStatus = AWAITED;
      world.due.after(WRITING_MS, () => issue(world, transfer));
    });

    post('/invoice/record/saveInvoiceUrl', call => {
      const order = ownWithdrawal(call, call.text('businessId')) ?? refuse('notFound');
      const { urls } = call.fields;
      if (!Array.isArray(urls) || !urls.length) refuse('badRequest', 'urls');
      call.world.invoices.set(order.id, { ...NO_HEADER, invoiceFileUrls: urls as string[] });
      order.invoiceStatus = THERE;
    });
  },
  controls: world => ({
    /** Issues the invoice for a transfer, the newest that is awaited by default. */
    issueInvoice: (id?: string) => {
      const transfer = world.transfers.find(known =>
        id ? known.id === id : known.invoiceStatus === AWAITED,
      );
      if (!transfer) throw new Error('Nobody awaits an invoice.');
      issue(world, transfer);
    },
  }),
  tasks: ({ transfers }) =>
    transfers
      .filter(({ invoiceStatus }) => invoiceStatus === AWAITED)
      .map(({ id, amount }) => ({
        title: `Invoice: transfer of ${amount} QEL`,
        actions: [['Issue', 'issueInvoice', id]],
      })),
});
