/*
 * Registers the roadmap endpoints and holds the rules for voting and investing. A handler finds
 * the roadmap, checks its state and the account, changes the shared world in place and answers
 * with true or a record. A refusal ends the handler, so the checks stand before the writes.
 * Confirming a milestone and investing in a sub task search through the roadmaps, because those
 * requests name only the inner id.
 */
import type {
  RecruitmentConsent,
  RestrictionQuota,
  RoadmapListItem,
  RoadmapRecord,
  RoadmapSettingHistory,
  RoadmapVoteResultTotals,
} from '@/features/roadmaps/shared/records';
import type { PageResult } from '@/core/request/pages';
import type { Api } from '../http/api';
import type { Call } from '../http/call';
import { pageOf } from '../http/page';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount, toNumber, type Amount } from '../ledger/amounts';
import { payIn } from '../projects/pool/pool';
import { setDays } from './owner';
import { toResult, vote } from './polls';
import { toExecution, toListItem, toRecord, toRecruitment } from './records';
import { isVoteOpen, toFailDetail, toVoteProgress } from './vote-records';
import { milestoneStatus, ownerOf, tasksOf, type Roadmap, type SubTask } from './roadmap';

/**
 * One refusal covers both cases, an earlier vote and a closed one, so the client cannot tell them
 * apart by the code.
 */
const VOTE_CLOSED: RefusalRow = [
  6101,
  '您已投票或投票已结束',
  'You have voted, or the vote is closed',
];
const NOT_A_MEMBER: RefusalRow = [6102, '您没有里程碑操作权限', 'Only members confirm milestones'];
const CLOSED: RefusalRow = [6103, '当前阶段不可投入', 'This roadmap takes no investments now'];
const OVER_QUOTA: RefusalRow = [6104, '超出可参与额度', 'This is above your quota'];
const NOTICE_REQUIRED: RefusalRow = [
  6105,
  '请先阅读并确认知情书',
  'Please confirm the notice first',
];

const requestedRoadmap = (call: Call): Roadmap => {
  const id = call.text('roadmapId');
  return call.world.roadmaps.find(roadmap => roadmap.id === id) ?? refuse('notFound');
};

/**
 * Stops at the first truthy result. The callback may do the work itself, as the sub task route
 * does by investing inside it.
 */
const find = <Found>(call: Call, select: (roadmap: Roadmap) => Found | undefined): Found => {
  for (const roadmap of call.world.roadmaps) {
    const found = select(roadmap);
    if (found) return found;
  }
  return refuse('notFound');
};

const isChoice = (value: number): value is 0 | 1 => value === 0 || value === 1;

/**
 * Covers the four polls of a roadmap; milestones keep their own voters and are handled separately.
 */
const voteOn = (call: Call, type: 0 | 1 | 2 | 3) => {
  const roadmap = requestedRoadmap(call);
  // Has to come before the ballot is recorded, since vote adds to the count without a check.
  if (!isVoteOpen(call.world, call.account, roadmap, type)) refuse(VOTE_CLOSED);
  const choice = call.number(type === 1 ? 'executeType' : 'voteStatus');
  if (!isChoice(choice)) return refuse('badRequest', 'voteStatus');
  // The second answer is required for type 1 only and must be 0 or 1 as well.
  if (type === 1 && !isChoice(call.number('extensionFund'))) refuse('badRequest', 'extensionFund');
  vote(roadmap.polls[type], call.account.id, choice);
  return true;
};

const voteOnMilestone = (call: Call) => {
  const { world, account } = call;
  const id = call.text('milestoneId');
  // Keeps all three levels: the team belongs to the task, and the state of the milestone depends
  // on the roadmap and its period within the task.
  const { roadmap, task, milestone } = find(call, known => {
    for (const part of tasksOf(known)) {
      const found = part.milestones.find(one => one.id === id);
      if (found) return { roadmap: known, task: part, milestone: found };
    }
    return undefined;
  });
  // Tested before the state, so an outsider gets this refusal even if the milestone is not open.
  if (!task.memberIds.includes(account.id)) refuse(NOT_A_MEMBER);
  const isOpen = milestoneStatus(roadmap, task, milestone, world.clock.now()) === 2;
  if (!isOpen || milestone.voters.has(account.id)) refuse(VOTE_CLOSED);
  milestone.voters.add(account.id);
  // With three votes needed, the third member completes it. From then on its status is 4, which
  // closes it to further votes.
  milestone.isDone = milestone.voters.size >= milestone.votesNeeded;
  return true;
};

/** Remaining amount that an account can invest; undefined if there is no limit. */
const quotaLeft = ({ quota, invested }: Roadmap, accountId: string): Amount | undefined => {
  // No limit is kept apart from 0n, which means that the quota is used up.
  if (quota === undefined) return undefined;
  const left = quota - (invested.get(accountId) ?? 0n);
  return left > 0n ? left : 0n;
};

/**
 * Checks the amount, then the stage, the consent and the quota, so a request with several problems
 * gets the first refusal in this order.
 */
const invest = (call: Call, roadmap: Roadmap, task?: SubTask) => {
  const { id: accountId } = call.account;
  // Looks at the raw field, so a string such as "100" is refused too.
  if (typeof call.fields.amount !== 'number') refuse('badRequest', 'amount');
  const change = amount(call.number('amount'));
  const quota = quotaLeft(roadmap, accountId);
  if (change <= 0n) refuse('badRequest', 'amount');
  if (roadmap.status !== 7 && roadmap.status !== 17) refuse(CLOSED);
  if (!roadmap.informed.has(accountId)) refuse(NOTICE_REQUIRED);
  // An amount equal to the remaining quota is still accepted.
  if (quota !== undefined && change > quota) refuse(OVER_QUOTA);
  // Comes before the totals are raised, so that a payment refused for lack of balance leaves the
  // roadmap as it was.
  payIn(call.world, call.account, roadmap.projectId, {
    amount: change,
    kind: 2,
    description: task ? `${roadmap.title} · ${task.title}` : roadmap.title,
  });
  // The quota applies to the whole roadmap, so investments in its sub tasks use it up as well.
  roadmap.invested.set(accountId, (roadmap.invested.get(accountId) ?? 0n) + change);
  roadmap.raised += change;
  if (task) task.raised += change;
  return true;
};

export const roadmapRoutes = ({ get, post }: Api) => {
  post<PageResult<RoadmapListItem>>('/roadmap/list/public/page', call => {
    const projectId = call.text('projectId');
    // A missing status means no filter, so it must not be read as a number.
    const status = call.fields.status === undefined ? undefined : call.number('status');
    const found = call.world.roadmaps.filter(
      roadmap =>
        roadmap.projectId === projectId && (status === undefined || roadmap.status === status),
    );
    // Cuts out the page first, so only its own records are converted.
    const page = pageOf(call, found);
    return { ...page, records: page.records.map(roadmap => toListItem(call.world, roadmap)) };
  });
  get<RoadmapRecord>('/roadmap/machining/detail/:id', call => {
    const roadmap = call.world.roadmaps.find(({ id }) => id === call.param('id'));
    return roadmap ? toRecord(call.world, call.account, roadmap) : refuse('notFound');
  });

  get('/roadmap/list/vote/progress', call => {
    const type = call.number('voteType');
    // Narrows the type to the polls on the proposal and on the result; 1 and 2 are refused here.
    if (type !== 0 && type !== 3) return refuse('badRequest', 'voteType');
    return toVoteProgress(call.world, call.account, requestedRoadmap(call), type);
  });
  get<RoadmapVoteResultTotals>('/roadmap/vote/result/total/detail', call => {
    const { polls } = requestedRoadmap(call);
    return {
      createRoadmap: toResult(polls[0]),
      firstFundFail: toResult(polls[1]),
      secondFundFail: toResult(polls[2]),
    };
  });
  get('/roadmap/web/recruitment/fail/detail', call =>
    toFailDetail(call.world, call.account, requestedRoadmap(call)),
  );
  post('/roadmap/list/vote', call => {
    // Type 4 is a milestone and not a poll, so it must branch off before the poll is looked up.
    const type = call.number('voteType');
    if (type === 4) return voteOnMilestone(call);
    if (type === 0 || type === 1 || type === 2 || type === 3) return voteOn(call, type);
    return refuse('badRequest', 'voteType');
  });

  get<RestrictionQuota>('/roadmap/list/restriction/quota', call => {
    // No limit becomes null, because JSON would leave out an undefined field.
    const left = quotaLeft(requestedRoadmap(call), call.account.id);
    return { participableQuota: left === undefined ? null : toNumber(left) };
  });
  get<RecruitmentConsent>('/roadmap/list/recruitment-consent', call => ({
    required: !requestedRoadmap(call).informed.has(call.account.id),
  }));
  post('/roadmap/list/recruitment-consent/ack', call => {
    const { scrolledToEnd, checked, source } = call.fields;
    // The strict comparison means that 1 or "true" does not count as consent.
    if (scrolledToEnd !== true || checked !== true || source !== 'app') refuse('badRequest');
    // Ids are kept in a set, so a repeated consent changes nothing.
    requestedRoadmap(call).informed.add(call.account.id);
    return true;
  });
  post('/roadmap/list/recruitment', call => invest(call, requestedRoadmap(call)));
  post('/roadmap/list/subTask/recruitment', call => {
    const id = call.text('subTaskId');
    // An undefined result sends the search on to the next roadmap, and the true from invest ends
    // it. A refusal inside invest ends the whole request.
    return find(call, roadmap => {
      const task = tasksOf(roadmap).find(one => one.id === id);
      return task && invest(call, roadmap, task);
    });
  });
  get('/roadmap/list/recruitment/progress', call =>
    toRecruitment(call.world, requestedRoadmap(call)),
  );
  get('/roadmap/list/execution/progress', call =>
    toExecution(call.world, call.account, requestedRoadmap(call)),
  );

  post('/roadmap/list/owner/choose/time', call => {
    const roadmap = requestedRoadmap(call);
    // Answers as if the roadmap did not exist, also when its project has no owner.
    if (ownerOf(call.world, roadmap) !== call.account.id) refuse('notFound');
    const type = call.number('type');
    // Read for the first round only, so the second one can leave the field out.
    const extension = type === 1 ? call.number('foundDaysCount') : undefined;
    return setDays(call.world, roadmap, type, call.number('voteDaysCount'), extension);
  });
  get<RoadmapSettingHistory>('/roadmap/app/creater/setting/history', call => {
    // Days that have not been chosen yet are undefined and so missing from the answer.
    const { firstVote, extension, secondVote } = requestedRoadmap(call).days;
    return {
      firstFailVoteDays: firstVote,
      firstFailFundDays: extension,
      secondFailVoteDays: secondVote,
    };
  });
};
