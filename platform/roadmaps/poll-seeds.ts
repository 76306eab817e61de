import type { RoadmapStatus } from '@/features/roadmaps/shared/model';
import type { Holders, Poll, Roadmap } from './roadmap';

/** Share of each voter group in the votes for a choice. */
const VOTER_SHARES: Readonly<Record<keyof Poll['votes'], Holders>> = {
  agree: [0.22, 0.18, 0.46, 0.14],
  disagree: [0.3, 0.08, 0.5, 0.12],
  giveUp: [0.12, 0, 0.48, 0.4],
};

const splitVotes = (votes: number, shares: Holders) =>
  shares.map(share => Math.round(votes * share)) as Holders;

const ELECTORATE = 1_000;

const poll = (agree: number, disagree: number, giveUp: number): Poll => ({
  votes: {
    agree: splitVotes(agree, VOTER_SHARES.agree),
    disagree: splitVotes(disagree, VOTER_SHARES.disagree),
    giveUp: splitVotes(giveUp, VOTER_SHARES.giveUp),
  },
  electorate: ELECTORATE,
  ballots: new Map(),
});

const emptyPoll = () => poll(0, 0, 0);

/** Polls of a roadmap, by its status. Polls that have not taken place yet are empty. */
export const pollsAt = (status: RoadmapStatus): Roadmap['polls'] => {
  const isSecond = [11, 12].includes(status);
  return {
    0: status === 5 ? poll(240, 410, 60) : status < 3 ? emptyPoll() : poll(430, 120, 50),
    1:
      isSecond || status === 17
        ? poll(390, 210, 80)
        : status === 10
          ? poll(260, 190, 40)
          : emptyPoll(),
    2: status === 12 ? poll(180, 205, 35) : emptyPoll(),
    3: { 14: poll(210, 60, 0), 15: poll(520, 90, 0), 16: poll(130, 470, 0) }[status] ?? emptyPoll(),
  };
};
