import type { Choice, Holders, Poll } from './roadmap';

const sum = (holders: readonly number[]) => holders.reduce((total, votes) => total + votes, 0);

const of = ({ votes }: Poll, choice: Choice) => sum(votes[choice]);

const cast = (poll: Poll) => of(poll, 'agree') + of(poll, 'disagree') + of(poll, 'giveUp');

export const hasPassed = (poll: Poll) => of(poll, 'agree') > of(poll, 'disagree');

export const vote = (poll: Poll, accountId: string, choice: 0 | 1) => {
  poll.ballots.set(accountId, choice);
  poll.votes[choice ? 'agree' : 'disagree'][2] += 1;
};

/** Others vote until the poll ends as wanted. */
export const decide = (poll: Poll, passes: boolean) => {
  if (hasPassed(poll) === passes) return;
  const missing = Math.abs(of(poll, 'agree') - of(poll, 'disagree')) + 1;
  poll.votes[passes ? 'agree' : 'disagree'][3] += missing;
};

const rounded = (value: number) => Number(value.toFixed(4));

const fraction = (votes: number, total: number) => (total ? rounded(votes / total) : 0);

const split = (holders: Holders, total: number) => {
  const [orgRate, projectRate, userRate, otherRate] = holders.map(votes => fraction(votes, total));
  return { orgRate, projectRate, userRate, otherRate };
};

export const toResult = (poll: Poll) => {
  const total = cast(poll);
  return {
    agreeRate: fraction(of(poll, 'agree'), total),
    disagreeRate: fraction(of(poll, 'disagree'), total),
    giveUpRate: fraction(of(poll, 'giveUp'), total),
    agreeDetail: split(poll.votes.agree, total),
    disagreeDetail: split(poll.votes.disagree, total),
    giveUpDetail: split(poll.votes.giveUp, total),
  };
};

/** How many of those who can vote have done so, from 0 to 1. */
export const turnout = (poll: Poll) => Math.min(fraction(cast(poll), poll.electorate), 1);
