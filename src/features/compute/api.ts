import type { Amount } from '@/core/formats/numbers';
import type { AirdropProjectStatistics, CardRedeemResult } from '@/core/navigation/routes';
import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { request } from '@/core/request/request';
import { result } from '@/core/request/result';

// ─── Applications

/** Company that accepts applications for compute power. */
export type ComputeApplyEnterprise = {
  id: string;
  name?: string;
  exchangeRate?: number | string | null;
};

export type ComputeApplyRecord = {
  id: string;
  /** See `STATUS` in `application-status.ts`. */
  status: number;
  applyAmount: number;
  /** Yuan per QEL. */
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
  /** Absent for all statuses. */
  status?: number;
  id?: string;
  enterpriseId?: string;
  enterpriseName?: string;
  /** "YYYY-MM-DD" */
  startTime?: string;
  endTime?: string;
};

/** Sorted by the platform's recommendation. */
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
  /** Why the code can't be redeemed. No reason means that the code doesn't exist. */
  failType?: 'NOT_EXIST' | 'EXPIRED' | 'USED' | null;
};

type CardProjectRef = { projectId: string; projectName: string; projectIcon?: string };

/** Quota from compute cards, for taking part in projects of one purpose. */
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
  /** Name of the event, to show if there is no description. */
  changeEventDesc: string;
  /** Negative if quota was used. */
  changeAmount: Amount;
};

/** `activationCode`: eight characters, without a dash. */
export const checkCardCode = (activationCode: string, quiet: Quiet) =>
  result(request.post<CardCheckResult>('/qel-card/code/check', { activationCode }, quiet));

export const redeemCardCode = (activationCode: string, quiet: Quiet) =>
  result(request.post<CardRedeemResult>('/qel-card/code/redeem', { activationCode }, quiet));

/** Without a filter, returns all quotas of the user. A `projectId` of null stands for all projects. */
export const getCardQuotas = (filter?: { keyword: string; projectId: string | null }) =>
  result(request.post<CardPurposeQuota[]>('/qel-card/purpose-quota/summary', filter));

/** No screen calls it at present. */
export const getCardQuotaOverview = () => result(request.post('/qel-card/purpose-quota/overview'));

export const getCardProjectOptions = () =>
  result(request.post<CardProjectOption[]>('/qel-card/purpose-quota/project-options'));

export const getCardQuotaRecords = (query: PageQuery & { purposeId: string }) =>
  result(request.post<PageResult<CardQuotaRecord>>('/qel-card/purpose-quota/page', query));

// ─── Airdrops

/** Totals of all projects. */
export type AirdropStatistics = Pick<
  AirdropProjectStatistics,
  'totalReceivedPow' | 'estimatedQelValue' | 'totalUnlockedPow' | 'lockedPow'
> & { projectCount: number };

export type AirdropProjectOption = { id: string; projectId: string; projectName: string };

export type AirdropRecord = {
  id: string;
  /** Time of the snapshot that determined the user's holdings. */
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

export const getUserAirdropStatistics = () =>
  result(request.get<AirdropStatistics>('/airdrop/user/statistics'));

export const getUserAirdropSelectProject = (query: PageQuery & { projectName?: string }) =>
  result(
    request.post<PageResult<AirdropProjectOption>>('/airdrop/user/select/project/page', query),
  );

export const getUserAirdropProjectPage = (query: PageQuery & { projectId?: string }) =>
  result(
    request.post<PageResult<AirdropProjectStatistics>>(
      '/airdrop/user/project/statistics/page',
      query,
    ),
  );

export const getUserAirdropPage = (query: PageQuery & { projectId?: string }) =>
  result(request.post<PageResult<AirdropRecord>>('/airdrop/user/project/page', query));

export const getAirdropUnlockDetail = (airdropId: string) =>
  result(request.post<AirdropUnlockPeriod[]>('/airdrop/unlock/detail', { airdropId }));
