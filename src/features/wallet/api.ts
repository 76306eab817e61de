import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result, wholeResult } from '@/core/request/result';

// ─── Holdings

/** Holding in the fixed token library. The platform token is one of the rows, with the code "QEL". */
export type UserAssetRecord = {
  id: string;
  assetCode: string;
  assetName?: string;
  assetIcon?: string;
  projectId?: string;
  isCreator?: boolean;
  valueInQel?: number;
  priceChangePercent?: number;
  totalAmount: number;
  availableAmount: number;
  frozenAmount?: number;
  /** Can be sold or spent in trading sessions; missing for products outside the circulation library. */
  canTradingAmount?: number;
  preOrderAmount?: number;
  isPreorderProject?: boolean;
  assetTotalAmount?: number;
};

/** Holding in the circulation token library. */
export type TradingAssetRecord = Pick<
  UserAssetRecord,
  | 'assetCode'
  | 'assetIcon'
  | 'totalAmount'
  | 'availableAmount'
  | 'canTradingAmount'
  | 'preOrderAmount'
  | 'isPreorderProject'
>;

/** Totals of the compute account, in QEL. */
export type ComputeAccountDetail = {
  totalQel: number;
  assetTotalAmount: number;
  assetAvailable: number;
  tradingTotalAmount: number;
  tradingAvailable: number;
};

export type FavoriteAssetRecord = {
  /** Id of the favourite, not of the product. */
  id: string;
  assetCode: string;
  projectId: string;
  assetIntro?: string;
  assetIcon?: string;
  turnover?: number;
  volume?: number;
  priceChangePercent?: number;
};

export type AssetSentimentStats = {
  totalCount: number | string;
  /** Percent. */
  bullishRate: number;
  bearishRate: number;
  /** The user's own vote: 1 bullish, 2 bearish. */
  userSentimentType?: 1 | 2;
};

export const getuserAssetsList = (quiet?: Quiet) =>
  result(
    request.get<UserAssetRecord[]>('/user-assets/list', undefined, {
      expects: Array.isArray,
      ...quiet,
    }),
  );

/** The response is a page or an array of rows; `tradingRows` reads both. */
export const getUserTradingAssets = (query: { page: number; size: number }) =>
  result(
    request.post<{ records?: TradingAssetRecord[] } | TradingAssetRecord[]>(
      '/user-assets/trading/list/page',
      query,
    ),
  );

export const tradingRows = (
  data: { records?: TradingAssetRecord[] } | TradingAssetRecord[] | null | undefined,
): TradingAssetRecord[] => (Array.isArray(data) ? data : (data?.records ?? []));

/** Moves holdings between the libraries. `direction` is 1 from the fixed one into circulation, 2 back. */
export const userAssetsTransferSelf = (
  move: {
    assetCode: string;
    direction: 1 | 2;
    /** Text of the input field. */
    amount: string;
  },
  quiet?: Quiet,
) =>
  result(
    request.post(
      '/user-assets/trading/transfer-self',
      { ...move, amount: parseFloat(move.amount) },
      { expects: Boolean, ...quiet },
    ),
  );

export const getAccountAssetDetail = () =>
  result(request.get<ComputeAccountDetail>('/user-assets/dashboard/computing/detail'));

export const getPowDailyChange = () =>
  result(
    request.get<{ todayTotal: number; change: number }>('/user-assets/dashboard/pow/daily-change'),
  );

export const getUserAssetProfit = () =>
  result(
    request.get<{ todayProfit: number; cumulativeProfit: number }>(
      '/user-assets/getUserAssetProfit',
    ),
  );

/** One point per day, oldest first. */
export const getUserAssetProfitList = () =>
  result(request.get<{ cumulativeProfit: number }[]>('/user-assets/getUserAssetProfitList'));

export const getUserConvertTotalAssetAmount = () =>
  result(request.get<{ convertTotalAsset: number }>('/user-assets/convertTotalAssetAmount'));

// ─── Favourite products and market sentiment

export const getUserAssetsFavoritePage = (query: PageQuery) =>
  result(request.post<PageResult<FavoriteAssetRecord>>('/user-assets/favorite/page', query));

/** The server expects `projectId` as a number. Ids too large for that are sent as text. */
export const userAssetsFavorite = (product: { projectId?: string; assetCode: string }) => {
  const projectId = Number(product.projectId);
  return result(
    request.post('/user-assets/favorite/add', {
      ...(projectId && {
        projectId: Number.isSafeInteger(projectId) ? projectId : product.projectId,
      }),
      assetCode: product.assetCode,
    }),
  );
};

export const userAssetsUnFavorite = (product: { assetCode: string }) =>
  result(request.post('/user-assets/favorite/unfavorite', product));

export const userAssetsFavoriteCheck = (assetCode: string) =>
  result(request.get<boolean>(path`/user-assets/favorite/check/${assetCode}`));

type Product = { projectId: string; assetCode: string };

/** `sentimentType` is 1 for bullish, 2 for bearish. */
export const supportAssetSentiment = (vote: Product & { sentimentType: 1 | 2 }, quiet?: Quiet) =>
  result(request.post('/user-assets/sentiment/support', vote, quiet));

export const getAssetSentimentStats = (product: Product, quiet?: Quiet) =>
  result(request.post<AssetSentimentStats>('/user-assets/sentiment/stats', product, quiet));

// ─── Ledgers

export type AssetLedgerRecord = {
  id: string;
  businessId: string;
  /** A value of the dictionary BUSINESS_TYPE. */
  businessType: number | string;
  businessDescription: string;
  /** Positive for received amounts. */
  changeAmount: number;
  /** Balance after the entry. The server's name for it is misspelled. */
  remaningAmount: number;
  /** In yuan. */
  serviceFee?: number | null;
  createTime: string;
};

export type PowLedgerRecord = {
  id: string;
  assetsCode: string;
  businessType: number;
  businessId: string;
  businessDesc: string;
  changeAmount: number;
  remainingAmount: number;
  createTime: string;
};

export type LedgerQuery = PageQuery & {
  /** Missing for all types. */
  businessType?: string;
  /** "YYYY-MM-DD HH:mm:ss", or empty for no limit. */
  startTime: string;
  endTime: string;
  userId: string;
  /** Any day of the requested month, as ISO 8601 in UTC. */
  date?: string;
  /** Id of an order or transfer, to get only its entry. */
  businessId?: string;
};

export const getAssetDetailList = (query: LedgerQuery) =>
  result(request.post<PageResult<AssetLedgerRecord>>('/user/assets/detail/page', query));

/** Total income and expenses of a period. */
export const getAssetsInOutStat = (query: {
  startTime: string;
  endTime: string;
  businessTypes?: number[];
}) =>
  result(
    request.post<{ inAmount: number; outAmount: number }>('/user/assets/detail/stat/inOut', query),
  );

/** The same entries as `getAssetDetailList`, from the wholesaler service. */
export const wholesalerPage = (
  query: PageQuery & {
    businessType?: string;
    startTime: string;
    endTime: string;
    userId: string;
  },
) => result(request.post<PageResult<AssetLedgerRecord>>('/wholesaler/page', query));

export const getPowAssetDetailList = (
  query: PageQuery & { assetCode?: string; businessType?: number },
) => result(request.post<PageResult<PowLedgerRecord>>('/user/assets/pow/detail/page', query));

// ─── Buying

export type RechargeOrderRecord = {
  id: string;
  userId: string;
  username?: string;
  /** QEL. */
  amount: number;
  currency?: string;
  moneyAmount: number;
  computingPowerPrice?: number;
  /** See `RechargeTypeEnum`. */
  rechargeType: number;
  /** See `RechargeStatusEnum`. */
  status: number;
  createTime: string;
  updateTime?: string;
};

type RechargeOrderQuery = PageQuery & {
  id?: string;
  userId?: string;
  /** "YYYY-MM-DD" */
  startTime?: string;
  endTime?: string;
};

/** Price of one QEL. */
export const pricingModelCalculateByCurrency = (currency: string) =>
  result(request.get<number>(path`/computing/center/pricing/model/calculate/${currency}`));

export const saveRechargeOrder = (order: {
  amount: number;
  currency: string;
  rechargeType: number;
}) =>
  result(
    request.post<RechargeOrderRecord>('/user/recharge/order/save', order, { expects: Boolean }),
  );

export const getRechargeOrderPage = (query: RechargeOrderQuery, quiet?: Quiet) =>
  result(request.post<PageResult<RechargeOrderRecord>>('/user/recharge/order/page', query, quiet));

/** Returns the order string for Alipay, or a response envelope with the reason why there is none. */
export const confirmPayRechargeOrder = (id: string) =>
  wholeResult(request.post<never, unknown>('/user/recharge/order/pay', { id, client: 1 }));

export const cancelRechargeOrder = (id: string, quiet?: Quiet) =>
  result(
    request.post<boolean>('/user/recharge/order/cancel', { id }, { expects: Boolean, ...quiet }),
  );

/** Amount of QEL that can still be bought today. */
export const getRemainingQuota = () =>
  result(request.get<number>('/recharge/qel/quota/remainingQuota'));

export type AppleProductRecord = { productAppleId: string; remainStock: number };

export const getAppleProductPage = (query: PageQuery) =>
  result(request.post<PageResult<AppleProductRecord>>('/appleProduct/getAppleProductPage', query));

/** Returns the number of the new order. */
export const createAppleOrder = (appleProductId: string) =>
  result(
    request.post<string>(
      '/appleOrder/createOrder',
      { buyNumber: 1, appleProductId },
      { expects: Boolean },
    ),
  );

/** Reports a paid store transaction. */
export const updateAppleOrder = (
  orderNo: string,
  appleOrderNo: string,
  appleOrderTime: string,
  options?: Quiet,
) =>
  result(
    request.get('/appleOrder/updateOrder', { orderNo, appleOrderNo, appleOrderTime }, options),
  );

export const compensateAppleOrder = (orderNo: string, appleOrderNo: string, options?: Quiet) =>
  result(request.post('/appleOrder/compensateOrder', { orderNo, appleOrderNo }, options));

// ─── Availability of purchases and withdrawals

/** `openStatus` is 1 if the service is available. */
type Switch = { openStatus?: number };

export const getWithdrawalConfig = () =>
  result(request.get<Switch>('/system/withdrawal/config/get'));

export const getRechargeConfig = () => result(request.get<Switch>('/system/recharge/config/get'));
