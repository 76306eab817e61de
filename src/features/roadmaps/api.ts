import type { Quiet } from '@/core/request/carry-out';
import type { PageQuery, PageResult } from '@/core/request/pages';
import { path } from '@/core/request/path';
import { request, type RequestOptions } from '@/core/request/request';
import { result } from '@/core/request/result';
import type { RoadmapStatus, RoadmapVoteType } from './shared/model';
import type {
  ExecutionProgress,
  RecruitmentConsent,
  RecruitmentProgress,
  RestrictionQuota,
  RoadmapListItem,
  RoadmapRecord,
  RoadmapRecruitmentFailDetail,
  RoadmapSettingHistory,
  RoadmapVoteProgress,
  RoadmapVoteResultTotals,
} from './shared/records';

export type RoadmapQuery = PageQuery & { projectId: string; status?: RoadmapStatus };

/** The other fields depend on `voteType`. */
export type RoadmapVote = {
  voteType: RoadmapVoteType;
  roadmapId?: string;
  milestoneId?: string;
  userId?: string;
  /** 1 agree, success or completed, 0 the opposite. After the second shortfall, the value of the chosen option. */
  voteStatus?: number | string;
  /** After the first shortfall: the values of the options chosen for the first and the second question. */
  executeType?: number | string;
  extensionFund?: number | string;
};

export type OwnerChoice = {
  roadmapId: string;
  /** 1 after the first shortfall, 2 after the second. */
  type: 1 | 2;
  /** 3 to 7. */
  voteDaysCount: number;
  /** Only after the first shortfall. */
  foundDaysCount?: number;
};

export const getRoadMapDetailById = (id: string, quiet?: Quiet) =>
  result(
    request.get<RoadmapRecord | null>(path`/roadmap/machining/detail/${id}`, undefined, {
      expects: Boolean,
      ...quiet,
    }),
  );

export const getRoadmapList = (query: RoadmapQuery) =>
  result(request.post<PageResult<RoadmapListItem>>('/roadmap/list/public/page', query));

export const getRoadmapVoteProgress = (
  query: { roadmapId: string; voteType: RoadmapVoteType },
  quiet?: Quiet,
) => result(request.get<RoadmapVoteProgress | null>('/roadmap/list/vote/progress', query, quiet));

/** No screen calls it at present. */
export const getRoadmapVoteResult = (query: Record<string, unknown>) =>
  result(request.get('/roadmap/vote/result/detail', query, { ignoreError: true }));

export const getRoadmapRecruitmentFailDetail = (roadmapId: string) =>
  result(
    request.get<RoadmapRecruitmentFailDetail | null>(
      '/roadmap/web/recruitment/fail/detail',
      { roadmapId },
      { ignoreError: true },
    ),
  );

export const getRoadmapVoteResultTotalDetail = (roadmapId: string) =>
  result(
    request.get<RoadmapVoteResultTotals | null>(
      '/roadmap/vote/result/total/detail',
      { roadmapId },
      { ignoreError: true },
    ),
  );

export const roadmapVote = (vote: RoadmapVote, quiet?: Quiet) =>
  result(request.post('/roadmap/list/vote', vote, quiet));

export const getRoadmapRestrictionQuota = (roadmapId: string) =>
  result(request.get<RestrictionQuota | null>('/roadmap/list/restriction/quota', { roadmapId }));

export const getRecruitmentConsent = (roadmapId: string) =>
  result(
    request.get<RecruitmentConsent | null>(
      '/roadmap/list/recruitment-consent',
      { roadmapId },
      { expects: Boolean },
    ),
  );

/** Returns true if the consent was recorded. It also covers the tasks of the roadmap. */
export const ackRecruitmentConsent = (roadmapId: string) =>
  result(
    request.post<boolean | null>(
      `/roadmap/list/recruitment-consent/ack?roadmapId=${encodeURIComponent(roadmapId)}`,
      { scrolledToEnd: true, checked: true, source: 'app' },
    ),
  );

export const roadmapRecruitment = (
  { roadmapId, amount }: { roadmapId: string; amount: string },
  quiet?: Quiet,
) =>
  result(request.post('/roadmap/list/recruitment', { roadmapId, amount: Number(amount) }, quiet));

export const subTaskRecruitment = (
  { subTaskId, amount }: { subTaskId: string; amount: string },
  quiet?: Quiet,
) =>
  result(
    request.post('/roadmap/list/subTask/recruitment', { subTaskId, amount: Number(amount) }, quiet),
  );

export const getRecruitmentProgress = (roadmapId: string, quiet?: Quiet) =>
  result(
    request.get<RecruitmentProgress | null>(
      '/roadmap/list/recruitment/progress',
      { roadmapId },
      quiet,
    ),
  );

export const getExecutionProgress = (roadmapId: string, quiet?: Quiet) =>
  result(
    request.get<ExecutionProgress | null>('/roadmap/list/execution/progress', { roadmapId }, quiet),
  );

export const roadmapOwnerChooseTime = (choice: OwnerChoice, options?: RequestOptions) =>
  result(request.post('/roadmap/list/owner/choose/time', choice, options));

export const getRoadmapSettingHistory = (roadmapId: string, options?: RequestOptions) =>
  result(
    request.get<RoadmapSettingHistory | null>(
      '/roadmap/app/creater/setting/history',
      { roadmapId },
      options,
    ),
  );
