import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

/** A response without data counts as a failure. */
const EXPECTS_DATA = { expects: Boolean };

/** Timestamps in milliseconds; missing for no limit. */
type Period = { startTime?: number; endTime?: number };

/** Invoices for transfers are issued by the platform, those for withdrawals are uploaded by the user. */
export const INVOICE_STATUS = { none: 1, pending: 2, available: 3 } as const;
export type InvoiceStatus = (typeof INVOICE_STATUS)[keyof typeof INVOICE_STATUS];

// ─── Transfers between users

export const TRANSFER_STATUS = {
  awaitsRecipient: 0,
  processing: 1,
  done: 2,
  failed: 3,
  /** The recipient has uploaded vouchers, which the sender must confirm or reject. */
  awaitsSender: 4,
  rejectedByRecipient: 5,
  rejectedBySender: 6,
} as const;

export type QelTransfer = {
  id: string;
  amount: number;
  /** See `TRANSFER_STATUS`. */
  status: number;
  fromUserName: string;
  fromUserRealNameMasked: string;
  toUserName: string;
  toUserRealNameMasked: string;
  createTime: string;
  updateTime?: string;
  remark?: string;
  /** Reason why the sender rejected the vouchers. */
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
  /** Amount of the last transfer to this user. */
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
};

export type TransferQuery = PageQuery &
  Period & {
    /** Missing for all. */
    status?: number;
    /** Searched id, or empty. */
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

/** URL of the transfer agreement. */
export const getTransferProtocol = () =>
  result(request.get<string>('/user/qel/transfer/protocol', undefined, EXPECTS_DATA));

export const applyTransferV2 = (application: TransferApplication, quiet?: Quiet) =>
  result(request.post('/user/qel/transfer/apply/v2', application, { ...EXPECTS_DATA, ...quiet }));

/** Same as `applyTransferV2`, but without TOTP. */
export const applyTransfer = (application: TransferApplication) =>
  result(request.post('/user/qel/transfer/apply', application, EXPECTS_DATA));

/** The recipient accepts a transfer with vouchers (1), or rejects it (2). */
export const confirmTransferReceiver = (answer: ReceiverAnswer, quiet?: Quiet) =>
  result(request.post('/user/qel/transfer/confirm', answer, { ...EXPECTS_DATA, ...quiet }));

/** Vouchers uploaded by the recipient. */
export const getApplyTransferInfo = (id: string) =>
  result(
    request.get<{ paymentVoucherPaths?: string[] }>(
      path`/user/qel/transfer/confirmInfo/${id}`,
      undefined,
      EXPECTS_DATA,
    ),
  );

/** The sender confirms the vouchers, which completes the transfer. */
export const confirmDoTransfer = (
  confirmation: { id: string; payPassword: string },
  quiet?: Quiet,
) =>
  result(
    request.post('/user/qel/transfer/doTransfer', confirmation, { ...EXPECTS_DATA, ...quiet }),
  );

/** The sender rejects the vouchers. */
export const transferReject = (refusal: { id: string; rejectRemark: string }, quiet?: Quiet) =>
  result(request.post('/user/qel/transfer/reject', refusal, { ...EXPECTS_DATA, ...quiet }));

/** Sent and received transfers. */
export const getTransferRecords = (query: TransferQuery) =>
  result(request.post<PageResult<QelTransfer>>('/user/qel/transfer/page', query));

export const getSendTransferRecords = (query: TransferQuery, quiet?: Quiet) =>
  result(request.post<PageResult<QelTransfer>>('/user/qel/transfer/page/apply', query, quiet));

export const getReceiveTransferRecords = (query: TransferQuery, quiet?: Quiet) =>
  result(request.post<PageResult<QelTransfer>>('/user/qel/transfer/page/receive', query, quiet));

// ─── Transfers from institutions

export type WholesalerTransferOrder = {
  id: string;
  fromUsername: string;
  toUsername: string;
  amount: number;
  createBy: string;
  createTime: string;
  /** 0 to 9, see `WholesalerTransferStatus`. */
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
  result(
    request.post('/wholesaler/transfer/order/user/confirm', answer, { ...EXPECTS_DATA, ...quiet }),
  );

/** The user accepts a wholesaler's payment order (1), or refuses it (0). */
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
  /** See `CurrencyTypeEnum`; CNY if missing. */
  currency?: string;
  /** Price of one QEL. */
  computingPowerPrice: number;
  withdrawalMoney: number;
  serviceFee: number;
  /** See `WithdrawalStatusEnum`. */
  status: number;
  /** Sent back unchanged when the withdrawal is saved. */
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

/** Calculates a withdrawal without saving it. */
export const withdrawalDetailConfirm = (draft: {
  amount: number;
  currency: string;
  userAccountId: string;
}) =>
  result(
    request.post<WithdrawalOrder>('/user/asset/withdrawal/detail/confirm', draft, EXPECTS_DATA),
  );

export const saveWithdrawalOrder = (order: Omit<WithdrawalOrder, 'id'>, quiet?: Quiet) =>
  result(request.post('/user/asset/withdrawal/detail/save', order, { ...EXPECTS_DATA, ...quiet }));

export const getWithdrawalOrderPage = (
  query: PageQuery & { userId?: string; id: string; startTime?: string; endTime?: string },
) => result(request.post<PageResult<WithdrawalOrder>>('/user/asset/withdrawal/detail/page', query));

/** Returns a withdrawal, not a type. */
export const getWithdrawalTypeById = (id: string) =>
  result(
    request.get<WithdrawalOrder>(
      path`/user/asset/withdrawal/detail/${id}`,
      undefined,
      EXPECTS_DATA,
    ),
  );

export const getWithdrawalTypeList = (quiet?: Quiet) =>
  result(request.get<WithdrawalAccount[] | null>('/user/account/list', undefined, quiet));

export const getWithdrawalMethodById = (id: string) =>
  result(request.get<WithdrawalAccount>(path`/user/account/${id}`, undefined, EXPECTS_DATA));

export const saveWithdrawalMethod = (form: WithdrawalAccountForm, quiet?: Quiet) =>
  result(request.post('/user/account/save', form, { ...EXPECTS_DATA, ...quiet }));

export const updateWithdrawalMethod = (
  form: WithdrawalAccountForm & { id: string },
  quiet?: Quiet,
) => result(request.post('/user/account/update', form, { ...EXPECTS_DATA, ...quiet }));

export const deleteWithdrawalMethod = (id: string, quiet?: Quiet) =>
  result(request.post('/user/account/delete', { ids: [id] }, { ...EXPECTS_DATA, ...quiet }));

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
  /** File issued by the platform for a transfer. */
  invoiceFileUrl?: string;
  /** Files uploaded by the user for a withdrawal. */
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
  result(request.post('/invoice/record/apply', application, { ...EXPECTS_DATA, ...quiet }));

export const getInvoiceDetail = (businessId: string, quiet?: Quiet) =>
  result(
    request.get<InvoiceRecord>(path`/invoice/record/detail/${businessId}`, undefined, {
      ...EXPECTS_DATA,
      ...quiet,
    }),
  );

export const saveInvoiceUrl = (
  files: { businessId: string; remark: string; urls: string[] },
  quiet?: Quiet,
) => result(request.post('/invoice/record/saveInvoiceUrl', files, quiet));
