import type { Amount } from '@/core/formats/numbers';
import type { PageQuery, PageResult } from '@/core/request/pages';
import type { Quiet } from '@/core/request/carry-out';
import { path } from '@/core/request/path';
import { request } from '@/core/request/request';
import { result, wholeResult, type RequestFailure } from '@/core/request/result';

/*
 * The record of a project and `getProjectDetail` stand in `trading/api.ts`. Amounts here are QEL; times are
 * texts, "2026-05-01 23:30:00".
 */

// ─── The project

/** Either makes its content open to the user. */
export type UnlockState = {
  /** The project is the one of QEL Plus itself. */
  qelPlusProject?: boolean | null;
  unlocked?: boolean | null;
};

export const getProjectIsUnlock = (projectId: string | number, quiet?: Quiet) =>
  result(request.get<UnlockState | null>('/project/detail/qel-plus-unlock', { projectId }, quiet));

/** Sets one QEL Plus of the user aside. */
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
 * Answers an invitation to a project: 6 joins, which takes the pay password, 7 declines. Without `data` the
 * user has not joined; the answer may then say why.
 */
export const projectShareConfirm = (
  answer: { id: string; status: 6; payPassword: string } | { id: string; status: 7 },
  quiet?: Quiet,
) =>
  wholeResult(request.post<never, RequestFailure>('/system/project/share/confirm', answer, quiet));

// ─── Its pool of QEL

export type QelPoolOverview = {
  /** What is left for write-offs; negative in arrears. */
  availableAmount?: Amount;
  /** Below it the pool warns. */
  thresholdAmount?: Amount;
  /** Held back for running tasks. */
  prelockAmount?: Amount;
  totalRechargeAmount?: Amount;
  totalVerifyAmount?: Amount;
};

/** One recharge that write-offs have not used up yet. They begin with the head of the queue. */
export type QelPoolQueueEntry = {
  id: string;
  /** Its place, from 1. */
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

/** The whole queue, its head first. */
export const qelPoolRechargeQueue = (projectId: string) =>
  result(request.get<QelPoolQueueEntry[] | null>(path`/qel/pool/recharge/queue/${projectId}`));

/** No screen calls it at present. */
export const qelPoolRechargeQueueTop10 = (projectId: string) =>
  result(request.get(path`/qel/pool/recharge/queue/${projectId}/top10`));

/** The code of a wrong pay password is 5012. */
export const qelPoolRecharge = (
  recharge: { amount: number; projectId: string; rechargeType: 1; payPassword: string },
  quiet?: Quiet,
) => result(request.post('/qel/pool/recharge', recharge, quiet));

/** 2 agrees that the project repays the debt of its pool, 3 rejects. */
export const projectQELPoolDebtVote = (
  vote: { proposalId: string; voteStatus: 2 | 3 },
  quiet?: Quiet,
) => result(request.post('/qel/pool/debt-repay/vote/cast', vote, quiet));

// ─── Its ledgers

/** Milliseconds; absent for no limit. */
type Period = { startTime?: number; endTime?: number };

export type PoolLedgerFilters = Period & { projectId: string };

export type QelPoolFlowRecord = {
  id: string;
  userId: string;
  nickname?: string | null;
  /** Whoever paid in; named in place of `nickname`. */
  rechargeNickname?: string | null;
  /** 1 recharge, 2 investment. */
  detailType?: number;
  /** Positive into the pool, negative out of it. */
  amount: Amount;
  /** Of the pool, after the flow. */
  balance?: Amount;
  createTime: string;
};

/** What a task took from the pool. */
export type QelPoolVerifyRecord = {
  id: string;
  userId: string;
  nickname?: string | null;
  /** Without a sign. */
  amount: Amount;
  /** The task. */
  businessId?: string | null;
  createTime: string;
};

/** What is held back for a task: 1 being withheld, 2 withheld, 3 on its way to the chain, 4 written off. */
export type QelPoolPrelockRecord = QelPoolVerifyRecord & { status: number };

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

/** `type`: 1 for what came in, 2 for what went out. `userId` is always there, empty for everybody. */
export const qelPoolFlowList = (
  query: PageQuery & PoolLedgerFilters & { userId: string; type?: 1 | 2 },
) => result(request.post<PageResult<QelPoolFlowRecord>>('/qel/pool/flow/page', query));

export const qelPoolWriteOffList = (query: PageQuery & PoolLedgerFilters & { id?: string }) =>
  result(request.post<PageResult<QelPoolVerifyRecord>>('/qel/pool/verify/page', query));

export const qelPoolPrelockList = (query: PageQuery & PoolLedgerFilters & { id?: string }) =>
  result(request.post<PageResult<QelPoolPrelockRecord>>('/qel/pool/prelock/page', query));

export const qelPoolRechargeList = (
  query: PageQuery & PoolLedgerFilters & { rechargeUserId?: string; rechargeType?: '1' | '2' },
  quiet?: Quiet,
) =>
  result(
    request.post<PageResult<QelPoolRechargeRecord>>('/qel/pool/recharge/flow/page', query, quiet),
  );
