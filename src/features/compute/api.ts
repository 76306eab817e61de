import type { Amount } from '@/core/formats/numbers';
import type { AirdropProjectStatistics, CardRedeemResult } from '@/core/navigation/routes';
import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { request } from '@/core/request/request';
import { result, wholeResult, type ApiResponse, type ApiResult } from '@/core/request/result';

// ─── Applications

/** A company that takes applications for the circulation of compute power. */
export type ComputeApplyEnterprise = {
  id: string;
  name?: string;
  exchangeRate?: number | string | null;
};

export type ComputeApplyRecord = {
  id: string;
  /** See `STATUS` of the applications. */
  status: number;
  applyAmount: number;
  /** Yuan for one QEL. */
  applyExchangeRate: number;
  quoteExchangeRate?: number | null;
  /** In yuan. */
  applyTotalAmount: number;
  quoteTotalAmount?: number | null;
  enterpriseName: string;
  applicantNickname: string;
  remark?: string | null;
  rejectReason?: string | null;
  createTime: string;
  updateTime?: string | null;
};

export type ComputeApplication = {
  enterpriseId: string;
  applyAmount: number;
  remark: string;
  exchangeRate: number;
  applyTotalAmount: number;
};

export type ComputeApplyFilters = {
  /** Absent for all. */
  status?: number;
  id?: string;
  enterpriseId?: string;
  enterpriseName?: string;
  /** "YYYY-MM-DD" */
  startTime?: string;
  endTime?: string;
};

/** In the order that the platform recommends. */
export const getComputeApplyEnterpriseList = () =>
  result(request.get<ComputeApplyEnterprise[] | null>('/user/compute/apply/enterprise/list'));

export const createComputeApplyRequest = (application: ComputeApplication, quiet?: Quiet) =>
  result(
    request.post<ComputeApplyRecord>('/user/compute/apply/apply', application, {
      expects: Boolean,
      ...quiet,
    }),
  );

export const getComputeApplyRecordList = (query: PageQuery & ComputeApplyFilters, quiet?: Quiet) =>
  result(request.post<PageResult<ComputeApplyRecord>>('/user/compute/apply/page', query, quiet));

export const cancelComputeApplyRequest = (applyId: string, quiet?: Quiet) =>
  result(request.post('/user/compute/apply/cancel', { applyId }, quiet));

// ─── Compute cards

export type CardCheckResult = {
  pass: boolean;
  /** Why it cannot be redeemed; without a reason there is no such code. */
  failType?: 'NOT_EXIST' | 'EXPIRED' | 'USED' | null;
};

type CardProjectRef = { projectId: string; projectName: string; projectIcon?: string };

/** What is left to take part in the projects of one purpose. */
export type CardPurposeQuota = {
  purposeId: string;
  purposeName: string;
  totalGranted?: Amount;
  consumedAmount?: Amount;
  quotaBalance: Amount;
  relateProjects?: CardProjectRef[] | null;
};

export type CardProjectOption = { projectId: string; projectName: string };

export type CardQuotaRecord = {
  createTime: string | null;
  description?: string | null;
  /** Says what happened where there is no description. */
  changeEventDesc: string;
  /** Negative for what was used. */
  changeAmount: Amount;
};

/** `activationCode`: eight characters, without a dash. */
export const checkCardCode = (activationCode: string, quiet: Quiet) =>
  result(request.post<CardCheckResult>('/qel-card/code/check', { activationCode }, quiet));

export const redeemCardCode = (activationCode: string, quiet: Quiet) =>
  result(request.post<CardRedeemResult>('/qel-card/code/redeem', { activationCode }, quiet));

/** Without a filter it answers with all purposes of the user. `projectId`: null for all projects. */
export const getCardQuotas = (filter?: { keyword: string; projectId: string | null }) =>
  result(request.post<CardPurposeQuota[]>('/qel-card/purpose-quota/summary', filter));

export const getCardProjectOptions = () =>
  result(request.post<CardProjectOption[]>('/qel-card/purpose-quota/project-options'));

export const getCardQuotaRecords = (query: PageQuery & { purposeId: string }) =>
  result(request.post<PageResult<CardQuotaRecord>>('/qel-card/purpose-quota/page', query));

// ─── Airdrops

/** Over all projects. */
export type AirdropStatistics = Pick<
  AirdropProjectStatistics,
  'totalReceivedPow' | 'estimatedQelValue' | 'totalUnlockedPow' | 'lockedPow'
> & { projectCount: number };

export type AirdropProjectOption = { id: string; projectId: string; projectName: string };

export type AirdropRecord = {
  id: string;
  /** When the holdings were counted. */
  airdropTime: string;
  snapshotQelPlusAmount: Amount;
  airdropAmount: Amount;
  unlockAmount: Amount;
  lockedAmount: Amount;
};

export type AirdropUnlockPeriod = {
  periodNo: number;
  /** 0 pending, 1 unlocked, 2 failed. */
  status: number;
  unlockAmount: Amount;
  estimatedUnlockTime?: string | null;
  actualUnlockTime?: string | null;
};

/** Under "/airdrop/" the request layer judges no answer: what is refused counts as nothing to show. */
const airdropResult = async <Data>(
  pending: Promise<ApiResponse<Data>>,
): Promise<ApiResult<Data | undefined>> => {
  const [failure, answer] = await wholeResult(pending);
  if (failure) return [failure, undefined];
  return [null, answer?.code === 200 ? answer.data : undefined];
};

export const getUserAirdropStatistics = () =>
  airdropResult(request.get<AirdropStatistics>('/airdrop/user/statistics'));

export const getUserAirdropSelectProject = (query: PageQuery & { projectName?: string }) =>
  airdropResult(
    request.post<PageResult<AirdropProjectOption>>('/airdrop/user/select/project/page', query),
  );

export const getUserAirdropProjectPage = (query: PageQuery & { projectId?: string }) =>
  airdropResult(
    request.post<PageResult<AirdropProjectStatistics>>(
      '/airdrop/user/project/statistics/page',
      query,
    ),
  );

export const getUserAirdropPage = (query: PageQuery & { projectId?: string }) =>
  airdropResult(request.post<PageResult<AirdropRecord>>('/airdrop/user/project/page', query));

export const getAirdropUnlockDetail = (airdropId: string) =>
  airdropResult(request.post<AirdropUnlockPeriod[]>('/airdrop/unlock/detail', { airdropId }));
