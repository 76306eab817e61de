import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** The endpoint answers with something, or has failed. */
const DONE = { expects: Boolean };

/** Epoch milliseconds, absent for no limit. */
type Period = { startTime?: number; endTime?: number };

/** 1 none, 2 asked for or awaited, 3 issued or handed in. */
export type InvoiceStatus = 1 | 2 | 3;

// ─── From person to person

export type QelTransfer = {
  id: string;
  amount: number;
  /**
   * 0 waits for the recipient, 1 in progress, 2 done, 3 failed, 4 waits for the sender's second confirmation,
   * 5 rejected by the recipient, 6 rejected by the sender.
   */
  status: number;
  fromUserName: string;
  fromUserRealNameMasked: string;
  toUserName: string;
  toUserRealNameMasked: string;
  createTime: string;
  updateTime?: string;
  remark?: string;
  /** Why the sender rejected the vouchers. */
  rejectRemark?: string;
  invoiceStatus?: InvoiceStatus;
};

export type RecentReceiver = {
  userId: string;
  username: string;
  nickname?: string;
  avatar?: string;
  realNameMasked?: string;
  phoneHead3Tail2?: string;
  organizationName: string;
  /** Of the last transfer to them. */
  amount: number;
  createTime: string;
};

export type TransferApplication = {
  toUserId: string;
  amount: number;
  /** In yuan. */
  contractTotalAmount: number;
  payPassword: string;
  agreeProtocol: true;
  protocolUrl: string;
  remark: string;
  /** The same for every attempt at one transfer, of which the platform makes no second one. */
  totpBatchCode: string;
};

export type TransferQuery = PageQuery &
  Period & {
    /** Absent for all. */
    status?: number;
    /** The id to look for, or empty. */
    transferId: string;
    id: '';
  };

type ReceiverAnswer = { transferOrderId: string } & (
  | {
      confirmStatus: 1;
      paymentVoucherPaths: string[];
      agreeProtocol: true;
      protocolUrl: string;
    }
  | { confirmStatus: 2 }
);

export const getTransferRecentReceivers = () =>
  result(request.get<RecentReceiver[] | null>('/user/qel/transfer/recentReceivers'));

/** The address of the agreement. */
export const getTransferProtocol = () =>
  result(request.get<string>('/user/qel/transfer/protocol', undefined, DONE));

export const applyTransferV2 = (application: TransferApplication, quiet?: Quiet) =>
  result(request.post('/user/qel/transfer/apply/v2', application, { ...DONE, ...quiet }));

/** The same without a TOTP code. */
export const applyTransfer = (application: TransferApplication) =>
  result(request.post('/user/qel/transfer/apply', application, DONE));

/** The recipient confirms with vouchers (1) or rejects (2). */
export const confirmTransferReceiver = (answer: ReceiverAnswer, quiet?: Quiet) =>
  result(request.post('/user/qel/transfer/confirm', answer, { ...DONE, ...quiet }));

/** The recipient's vouchers. */
export const getApplyTransferInfo = (id: string) =>
  result(
    request.get<{ paymentVoucherPaths?: string[] }>(
      path`/user/qel/transfer/confirmInfo/${id}`,
      undefined,
      DONE,
    ),
  );

/** The sender's second confirmation. */
export const confirmDoTransfer = (
  confirmation: { id: string; payPassword: string },
  quiet?: Quiet,
) => result(request.post('/user/qel/transfer/doTransfer', confirmation, { ...DONE, ...quiet }));

/** The sender rejects the vouchers. */
export const transferReject = (refusal: { id: string; rejectRemark: string }, quiet?: Quiet) =>
  result(request.post('/user/qel/transfer/reject', refusal, { ...DONE, ...quiet }));

/** Both what the user has sent and what came in. */
export const getTransferRecords = (query: TransferQuery) =>
  result(request.post<PageResult<QelTransfer>>('/user/qel/transfer/page', query));

/** The user is the sender. */
export const getSendTransferRecords = (query: TransferQuery, quiet?: Quiet) =>
  result(request.post<PageResult<QelTransfer>>('/user/qel/transfer/page/apply', query, quiet));

/** The user is the recipient. */
export const getReceiveTransferRecords = (query: TransferQuery, quiet?: Quiet) =>
  result(request.post<PageResult<QelTransfer>>('/user/qel/transfer/page/receive', query, quiet));

// ─── From institutions

export type WholesalerTransferOrder = {
  id: string;
  fromUsername: string;
  toUsername: string;
  amount: number;
  createBy: string;
  createTime: string;
  /** 0 to 9. */
  status: number;
  paymentVoucherPaths: string[];
  invoiceStatus: InvoiceStatus;
};

type WholesalerAnswer = { id: string } & (
  | { status: 1; paymentVoucherPaths: string[] }
  | { status: 1; paymentVoucherPath: string }
  | { status: 0 }
);

/** The user accepts an order with vouchers (1), or refuses it (0). */
export const transferConfirm = (answer: WholesalerAnswer, quiet?: Quiet) =>
  result(request.post('/wholesaler/transfer/order/user/confirm', answer, { ...DONE, ...quiet }));

/** The user approves a wholesaler's collection (1), or refuses it (0). */
export const paymentOrderConfirm = (answer: { id: string; status: 0 | 1 }, quiet?: Quiet) =>
  result(request.post('/wholesaler/payment/order/confirm', answer, quiet));

export const wholesalerTransferPage = (
  query: PageQuery & Period & { status?: number; id: string; transferId?: '' },
  quiet?: Quiet,
) =>
  result(
    request.post<PageResult<WholesalerTransferOrder>>(
      '/wholesaler/transfer/order/page',
      query,
      quiet,
    ),
  );

// ─── Withdrawals

export type WithdrawalOrder = {
  id: string;
  userId: string;
  amount: number;
  /** See `CurrencyTypeEnum`; CNY when absent. */
  currency?: string;
  /** Money for one QEL. */
  computingPowerPrice: number;
  withdrawalMoney: number;
  serviceFee: number;
  /** See `WithdrawalStatusEnum`. */
  status: number;
  /** Handed back as it came. */
  remainToken?: number;
  realName: string;
  /** See `RechargeTypeEnum`. */
  withdrawalType: number;
  withdrawAccount: string;
  userAccountId?: string;
  createTime?: string;
  reviewComments?: string;
  contractTemplatePath?: string;
  invoiceStatus?: InvoiceStatus;
};

export type WithdrawalAccount = {
  id: string;
  userId: string;
  realName: string;
  /** See `RechargeTypeEnum`. */
  accountType: number;
  account: string;
  accountRemark?: string;
};

export type WithdrawalAccountForm = Omit<WithdrawalAccount, 'id' | 'accountType'> & {
  accountType: string;
};

/** The withdrawal as the server computes it, not yet saved. */
export const withdrawalDetailConfirm = (draft: {
  amount: number;
  currency: string;
  userAccountId: string;
}) => result(request.post<WithdrawalOrder>('/user/asset/withdrawal/detail/confirm', draft, DONE));

export const saveWithdrawalOrder = (order: Omit<WithdrawalOrder, 'id'>, quiet?: Quiet) =>
  result(request.post('/user/asset/withdrawal/detail/save', order, { ...DONE, ...quiet }));

export const getWithdrawalOrderPage = (
  query: PageQuery & { userId?: string; id: string; startTime?: string; endTime?: string },
  quiet?: Quiet,
) =>
  result(
    request.post<PageResult<WithdrawalOrder>>('/user/asset/withdrawal/detail/page', query, quiet),
  );

/** One withdrawal. */
export const getWithdrawalTypeById = (id: string) =>
  result(request.get<WithdrawalOrder>(path`/user/asset/withdrawal/detail/${id}`, undefined, DONE));

export const getWithdrawalTypeList = (quiet?: Quiet) =>
  result(request.get<WithdrawalAccount[] | null>('/user/account/list', undefined, quiet));

export const getWithdrawalMethodById = (id: string, quiet?: Quiet) =>
  result(
    request.get<WithdrawalAccount>(path`/user/account/${id}`, undefined, { ...DONE, ...quiet }),
  );

export const saveWithdrawalMethod = (form: WithdrawalAccountForm, quiet?: Quiet) =>
  result(request.post('/user/account/save', form, { ...DONE, ...quiet }));

export const updateWithdrawalMethod = (
  form: WithdrawalAccountForm & { id: string },
  quiet?: Quiet,
) => result(request.post('/user/account/update', form, { ...DONE, ...quiet }));

export const deleteWithdrawalMethod = (id: string, quiet?: Quiet) =>
  result(request.post('/user/account/delete', { ids: [id] }, { ...DONE, ...quiet }));

// ─── Invoices

export type InvoiceRecord = {
  /** 1 general, 2 special. */
  invoiceType: number;
  invoiceTypeDesc?: string;
  /** 1 individual, 2 enterprise, 3 sole proprietor. */
  headerType: number;
  headerTypeDesc?: string;
  headerName: string;
  taxId: string;
  /** What the platform issued for a transfer. */
  invoiceFileUrl?: string;
  /** What the user handed in for a withdrawal. */
  invoiceFileUrls?: string[];
};

export type InvoiceApplication = {
  businessId: string;
  transactionType: number;
  invoiceType: number;
  headerType: number;
  headerName: string;
  taxId: string;
};

export const applyInvoiceRecord = (application: InvoiceApplication, quiet?: Quiet) =>
  result(request.post('/invoice/record/apply', application, { ...DONE, ...quiet }));

export const getInvoiceDetail = (businessId: string) =>
  result(request.get<InvoiceRecord>(path`/invoice/record/detail/${businessId}`, undefined, DONE));

export const saveInvoiceUrl = (files: { businessId: string; remark: string; urls: string[] }) =>
  result(request.post('/invoice/record/saveInvoiceUrl', files));
