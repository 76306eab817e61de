import type { Amount } from '@/core/formats/numbers';
import type { PageQuery, PageResult } from '@/core/request/pages';
import type { Quiet } from '@/core/request/carry-out';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result, wholeResult, type RequestFailure } from '@/core/request/result';

/*
 * `trading/api.ts` has the project record and `getProjectDetail`. Amounts here are in QEL; times are texts such as
 * "2026-05-01 23:30:00".
 */

// ─── The project

/** The project is unlocked if either field is true. */
export type UnlockState = {
  /** This is the project of QEL Plus itself. */
  qelPlusProject?: boolean | null;
  unlocked?: boolean | null;
};

export const getProjectIsUnlock = (projectId: string | number, quiet?: Quiet) =>
  result(request.get<UnlockState | null>('/project/detail/qel-plus-unlock', { projectId }, quiet));

/** Unlocks a project, which locks up one QEL Plus of the user. */
export const projectUnlock = (projectId: string | number, quiet: Quiet) =>
  result(
    request.post<{ unlocked?: boolean | null } | null>(
      '/project/detail/qel-plus-unlock',
      { projectId },
      quiet,
    ),
  );

/** A member's vote on issuing the product: 2 agrees, 3 rejects. */
export const projectPublishVote = (vote: { id: string; status: 2 | 3 }, quiet?: Quiet) =>
  result(request.post('/system/project/publish/vote', vote, quiet));

/**
 * Answers an invitation to a project: 6 accepts and requires the transfer password, 7 declines. A response without `data`
 * is a failure, and may contain the reason. Whether the user has joined is uncertain.
 */
export const projectShareConfirm = (
  answer: { id: string; status: 6; payPassword: string } | { id: string; status: 7 },
  quiet?: Quiet,
) =>
  wholeResult(request.post<never, RequestFailure>('/system/project/share/confirm', answer, quiet));

// ─── Its pool of QEL

export type QelPoolOverview = {
  /** Balance available for write-offs; negative if the pool is in arrears. */
  availableAmount?: Amount;
  /** A lower balance gives the pool the status "warning". */
  thresholdAmount?: Amount;
  /** Reserved for running tasks. */
  prelockAmount?: Amount;
  totalRechargeAmount?: Amount;
  totalVerifyAmount?: Amount;
};

/** Recharge that is not used up yet. Write-offs use the recharges in the order of the queue. */
export type QelPoolQueueEntry = {
  id: string;
  /** Position in the queue, starting at 1. */
  seqNo: number;
  rechargeUserId: string;
  rechargeNickname?: string | null;
  totalAmount?: Amount;
  remainingAmount?: Amount;
};

/** No screen calls it at present. */
export const projectQelPool = (projectId: string) =>
  result(request.get(path`/qel/pool/${projectId}`));

export const projectQelPoolOverview = (projectId: string) =>
  result(request.get<QelPoolOverview | null>(path`/qel/pool/${projectId}/overview`));

/** The whole queue, starting with the recharge that is used next. */
export const qelPoolRechargeQueue = (projectId: string) =>
  result(request.get<QelPoolQueueEntry[] | null>(path`/qel/pool/recharge/queue/${projectId}`));

/** No screen calls it at present. */
export const qelPoolRechargeQueueTop10 = (projectId: string) =>
  result(request.get(path`/qel/pool/recharge/queue/${projectId}/top10`));

/** Fails with code 5012 if the transfer password is wrong. */
export const qelPoolRecharge = (
  recharge: { amount: number; projectId: string; rechargeType: 1; payPassword: string },
  quiet?: Quiet,
) => result(request.post('/qel/pool/recharge', recharge, quiet));

/** Votes on whether the project repays the debt of its pool: 2 agrees, 3 rejects. */
export const projectQELPoolDebtVote = (
  vote: { proposalId: string; voteStatus: 2 | 3 },
  quiet?: Quiet,
) => result(request.post('/qel/pool/debt-repay/vote/cast', vote, quiet));

// ─── Its ledgers

/** Timestamps in milliseconds; absent for no limit. */
type Period = { startTime?: number; endTime?: number };

export type PoolLedgerFilters = Period & { projectId: string };

export type QelPoolFlowRecord = {
  id: string;
  userId: string;
  nickname?: string | null;
  /** User who recharged the pool; shown instead of `nickname`. */
  rechargeNickname?: string | null;
  /** 1 recharge, 2 investment. */
  detailType?: number;
  /** Positive into the pool, negative out of it. */
  amount: Amount;
  /** Balance of the pool after this entry. */
  balance?: Amount;
  createTime: string;
};

/** Amount that a task has used from the pool. */
export type QelPoolVerifyRecord = {
  id: string;
  userId: string;
  nickname?: string | null;
  /** Never negative. */
  amount: Amount;
  /** Id of the task. */
  businessId?: string | null;
  createTime: string;
};

/** Amount reserved for a task. */
export type QelPoolPrelockRecord = QelPoolVerifyRecord & {
  /** 1 being reserved, 2 reserved, 3 being written to the blockchain, 4 written off. */
  status: number;
};

export type QelPoolRechargeRecord = {
  id: string;
  rechargeUserId: string;
  rechargeNickname?: string | null;
  /** 1 recharge, 2 investment in a roadmap. */
  rechargeType: number;
  amount: Amount;
  /** 0 pending, 1 success, 2 failed. */
  status: number;
  createTime: string;
};

/** `type`: 1 for money in, 2 for money out. `userId` is required, and empty for all users. */
export const qelPoolFlowList = (
  query: PageQuery & PoolLedgerFilters & { userId: string; type?: 1 | 2 },
) => result(request.post<PageResult<QelPoolFlowRecord>>('/qel/pool/flow/page', query));

export const qelPoolWriteOffList = (query: PageQuery & PoolLedgerFilters & { id?: string }) =>
  result(request.post<PageResult<QelPoolVerifyRecord>>('/qel/pool/verify/page', query));

export const qelPoolPrelockList = (query: PageQuery & PoolLedgerFilters & { id?: string }) =>
  result(request.post<PageResult<QelPoolPrelockRecord>>('/qel/pool/prelock/page', query));

export const qelPoolRechargeList = (
  query: PageQuery & PoolLedgerFilters & { rechargeUserId?: string; rechargeType?: '1' | '2' },
) => result(request.post<PageResult<QelPoolRechargeRecord>>('/qel/pool/recharge/flow/page', query));
