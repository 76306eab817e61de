/*
 * Turns the polls of a roadmap into the records a client shows: progress, the account's own vote,
 * and whether it may still vote. The proposal and result polls share one record, while the two
 * polls after a shortfall come with their question texts.
 */
import type {
  RoadmapRecruitmentFailDetail,
  RoadmapVoteProgress,
} from '@/features/roadmaps/shared/records';
import type { World } from '../base/world';
import type { Account } from '../accounts/accounts';
import { QEL } from '../ledger/ledger';
import { turnout } from './polls';
import type { Roadmap } from './roadmap';
import { percent, raisedRatio } from './progress';

/** Every holder of QEL can vote once. */
const mayVote = ({ ledger }: World, { id }: Account, roadmap: Roadmap, poll: 0 | 1 | 2 | 3) =>
  !roadmap.polls[poll].ballots.has(id) && ledger.total(id, QEL) > 0n;

/** Status in which each poll is open. */
const OPEN_AT = { 0: 3, 1: 10, 2: 12, 3: 14 } as const;

/**
 * Goes by the status rather than the clock, so a poll closes when the roadmap leaves that status.
 */
export const isVoteOpen = (world: World, account: Account, roadmap: Roadmap, poll: 0 | 1 | 2 | 3) =>
  roadmap.status === OPEN_AT[poll] && mayVote(world, account, roadmap, poll);

/**
 * Type 0 is the vote on the proposal and 3 the one on the result, each with its own end time. A
 * vote of 0 is kept as 0; null means that the account has not voted.
 */
export const toVoteProgress = (
  world: World,
  account: Account,
  roadmap: Roadmap,
  type: 0 | 3,
): RoadmapVoteProgress => ({
  progressRate: percent(turnout(roadmap.polls[type])),
  voteEnabled: isVoteOpen(world, account, roadmap, type),
  userVotedValue: roadmap.polls[type].ballots.get(account.id) ?? null,
  voteEndTime: world.clock.write(type === 0 ? roadmap.vote.end : roadmap.acceptance.end),
});

type Options = readonly (readonly [label: string, value: number])[];

const question = (questionContent: string, options: Options) => ({
  questionContent,
  selectOptions: options.map(([label, value]) => ({ label, value })),
});

const CONTINUE: Options = [
  ['继续推进', 1],
  ['终止路线图', 0],
];

/** Votes after a failed fundraising. The first answer decides whether the roadmap continues. */
const DECISIONS = {
  1: {
    voteTitle: '首次未达标决策投票',
    voteContent: '募集未达标，项目如何继续？',
    voteQuestions: [
      question('是否继续推进该路线图？', CONTINUE),
      question('如继续推进，是否延期募集？', [
        ['同意延期', 1],
        ['不延期', 0],
      ]),
    ],
  },
  2: {
    voteTitle: '二次未达标决策投票',
    voteContent: '延期募集仍未达标，是否按现有规模执行？',
    voteQuestions: [question('是否按现有规模继续推进？', CONTINUE)],
  },
};

export const toFailDetail = (
  world: World,
  account: Account,
  roadmap: Roadmap,
): RoadmapRecruitmentFailDetail => {
  // From 11 on the second shortfall counts. In 11 itself voting is still disabled, because poll 2
  // opens in 12.
  const poll = roadmap.status >= 11 ? 2 : 1;
  const progressRate = percent(raisedRatio(roadmap));
  return {
    progressRate,
    progressText: `${progressRate}%`,
    voteEnabled: isVoteOpen(world, account, roadmap, poll),
    status: roadmap.status,
    voteRuleDesc: '持有QEL的用户每人一票，赞成票多于反对票即为通过。',
    ...DECISIONS[poll],
  };
};
