/*
 * Manages invoices in one map that is keyed by the id of either a withdrawal or a transfer. For a
 * transfer the recipient applies, which stores the record and sets the status to `REQUESTED`;
 * `issue` later adds the file and sets `ISSUED`, called by a timer, a control or the seed. For a
 * withdrawal the user uploads the files, and the status becomes `ISSUED` at once. The status on
 * the order and the record in the map have to change together.
 */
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
    /** By the id of the withdrawal or transfer. */
    invoices: Map<string, InvoiceRecord>;
  }
}

const ALREADY_REQUESTED: RefusalRow = [
  5021,
  '该流转已申请开票',
  'An invoice has already been requested',
];

const NONE = 1;
const REQUESTED = 2;
const ISSUED = 3;

/** Invoices of withdrawals store no recipient, as the app knows it. */
const WITHDRAWAL_HEADER = { invoiceType: 1, headerType: 2, headerName: '', taxId: '' };

/**
 * The app's type numbers start at 1, so number 1 stands for the entry at index 0. The same holds
 * for `HEADERS`.
 */
const TYPES = ['电子普通发票', '电子专用发票'];
const HEADERS = ['个人', '企业', '个体工商户'];

/** Time until a requested invoice is issued. */
const ISSUING_MS = 2 * 60_000;

const issue = (world: World, transfer: PersonalTransfer) => {
  const invoice = world.invoices.get(transfer.id);
  // Makes repeated calls harmless: if an invoice was issued by hand, the timer that fires later
  // finds another status and changes nothing.
  if (!invoice || transfer.invoiceStatus !== REQUESTED) return;
  const path = `${PICTURES}/invoices/${transfer.id}.png`;
  world.files.put(path, paper);
  invoice.invoiceFileUrl = world.address + path;
  transfer.invoiceStatus = ISSUED;
};

/**
 * Invoices for withdrawals, which users upload, and for transfers, which the platform issues to the
 * recipient.
 */
export const invoices = topic({
  create: () => ({ invoices: new Map() }),
  /**
   * Seeds a requested and an issued invoice for the first account's transfers, and invoices for its
   * withdrawals.
   */
  seed: world => {
    const path = `${PICTURES}/invoices/withdrawal.png`;
    world.files.put(path, paper);
    world.withdrawals
      .filter(({ invoiceStatus }) => invoiceStatus === ISSUED)
      .forEach(({ id }) =>
        world.invoices.set(id, { ...WITHDRAWAL_HEADER, invoiceFileUrls: [world.address + path] }),
      );
    const received = world.transfers.filter(
      ({ toId, status }) => toId === world.accounts.all[0]?.id && status === STATUS.done,
    );
    // Skips the first finished transfer and takes up to two more. The one at index 0 stays
    // requested, with no timer, until it is issued through the control; the one at index 1 is
    // issued right away. The record has to be in the map and the status set before `issue` is
    // called, which otherwise returns early.
    received.slice(1, 3).forEach((transfer, index) => {
      world.invoices.set(transfer.id, {
        ...{ invoiceType: 1, invoiceTypeDesc: TYPES[0] },
        ...{ headerType: 2, headerTypeDesc: HEADERS[1] },
        headerName: '上海晓岚数据服务有限公司',
        taxId: '91310105MA1FW8KX3T',
      });
      transfer.invoiceStatus = REQUESTED;
      if (index === 1) issue(world, transfer);
    });
  },
  routes: ({ get, post }) => {
    const ownWithdrawal = ({ world, account }: Call, id: string) =>
      world.withdrawals.find(order => order.id === id && order.userId === account.id);
    // A transfer belongs to its recipient here: the sender can neither request nor see the
    // invoice.
    const ownTransfer = ({ world, account }: Call, id: string) =>
      world.transfers.find(transfer => transfer.id === id && transfer.toId === account.id);

    get<InvoiceRecord>('/invoice/record/detail/:id', call => {
      const id = call.param('id');
      const invoice = call.world.invoices.get(id);
      // The map holds invoices of all users, so the record is returned only if the transfer or
      // withdrawal belongs to the caller. A withdrawal of their own without an invoice gives an
      // empty record, while a transfer without one is refused.
      if (invoice && (ownTransfer(call, id) ?? ownWithdrawal(call, id))) return invoice;
      return ownWithdrawal(call, id)
        ? { ...WITHDRAWAL_HEADER, invoiceFileUrls: [] }
        : refuse('notFound');
    });

    post('/invoice/record/apply', call => {
      const { world } = call;
      const transfer = ownTransfer(call, call.text('businessId')) ?? refuse('notFound');
      if (transfer.status !== STATUS.done) refuse('notFound');
      // A transfer without a status counts as `NONE`. Both `REQUESTED` and `ISSUED` are refused,
      // so a second application cannot replace the stored record.
      if ((transfer.invoiceStatus ?? NONE) !== NONE) refuse(ALREADY_REQUESTED);
      const [invoiceType, headerType] = [call.number('invoiceType'), call.number('headerType')];
      // The record is built before it is stored, so an empty `headerName` is refused with neither
      // map nor status changed.
      world.invoices.set(transfer.id, {
        ...{ invoiceType, invoiceTypeDesc: TYPES[invoiceType - 1] },
        ...{ headerType, headerTypeDesc: HEADERS[headerType - 1] },
        headerName: call.text('headerName') || refuse('badRequest', 'headerName'),
        taxId: call.text('taxId'),
      });
      transfer.invoiceStatus = REQUESTED;
      world.due.after(ISSUING_MS, () => issue(world, transfer));
    });

    post('/invoice/record/saveInvoiceUrl', call => {
      const order = ownWithdrawal(call, call.text('businessId')) ?? refuse('notFound');
      const { urls } = call.fields;
      if (!Array.isArray(urls) || !urls.length) refuse('badRequest', 'urls');
      // A further upload replaces the whole list of files, so the app has to send all of them each
      // time.
      call.world.invoices.set(order.id, {
        ...WITHDRAWAL_HEADER,
        invoiceFileUrls: urls as string[],
      });
      order.invoiceStatus = ISSUED;
    });
  },
  controls: world => ({
    /** Issues the invoice for a transfer, by default the newest requested one. */
    issueInvoice: (id?: string) => {
      // An unknown id, or no id while nothing is requested, ends in the error below. A known
      // transfer in any status but `REQUESTED` passes, and `issue` then leaves it as it is.
      const transfer = world.transfers.find(known =>
        id ? known.id === id : known.invoiceStatus === REQUESTED,
      );
      if (!transfer) throw new Error('No invoice has been requested.');
      issue(world, transfer);
    },
  }),
  // The action refers to the control by its name, so renaming `issueInvoice` means changing the
  // text here too.
  tasks: ({ transfers }) =>
    transfers
      .filter(({ invoiceStatus }) => invoiceStatus === REQUESTED)
      .map(({ id, amount }) => ({
        title: `Invoice for a transfer of ${amount} QEL`,
        actions: [['Issue', 'issueInvoice', id]],
      })),
});
