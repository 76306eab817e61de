/*
 * Counts the votes of a poll and turns them into rates. A poll keeps totals by choice and voter
 * group beside the ballots of single accounts. The rates read only the totals, so a new ballot has
 * to change both.
 */
import type { Choice, Holders, Poll } from './roadmap';

const sum = (votes: readonly number[]) => votes.reduce((total, count) => total + count, 0);

const countOf = ({ votes }: Poll, choice: Choice) => sum(votes[choice]);

const totalVotes = (poll: Poll) =>
  countOf(poll, 'agree') + countOf(poll, 'disagree') + countOf(poll, 'giveUp');

/**
 * A tie does not pass, and giveUp votes have no influence.
 */
export const hasPassed = (poll: Poll) => countOf(poll, 'agree') > countOf(poll, 'disagree');

export const vote = (poll: Poll, accountId: string, choice: 0 | 1) => {
  // The caller has to rule out an earlier ballot, since a repeat would replace the entry but count
  // again.
  poll.ballots.set(accountId, choice);
  poll.votes[choice ? 'agree' : 'disagree'][2] += 1;
};

/** Adds votes of other users until the poll has the given result. */
export const finishPoll = (poll: Poll, passes: boolean) => {
  if (hasPassed(poll) === passes) return;
  // One more than the gap turns the result: at 210 to 390, 181 more votes to agree give 391.
  const missing = Math.abs(countOf(poll, 'agree') - countOf(poll, 'disagree')) + 1;
  poll.votes[passes ? 'agree' : 'disagree'][3] += missing;
};

const rounded = (value: number) => Number(value.toFixed(4));

const fraction = (votes: number, total: number) => (total ? rounded(votes / total) : 0);

/**
 * Divides by all votes of the poll, so the four rates add up to the rate of the choice, apart from
 * rounding.
 */
const split = (holders: Holders, total: number) => {
  const [orgRate, projectRate, userRate, otherRate] = holders.map(votes => fraction(votes, total));
  return { orgRate, projectRate, userRate, otherRate };
};

export const toResult = (poll: Poll) => {
  const total = totalVotes(poll);
  return {
    agreeRate: fraction(countOf(poll, 'agree'), total),
    disagreeRate: fraction(countOf(poll, 'disagree'), total),
    giveUpRate: fraction(countOf(poll, 'giveUp'), total),
    agreeDetail: split(poll.votes.agree, total),
    disagreeDetail: split(poll.votes.disagree, total),
    giveUpDetail: split(poll.votes.giveUp, total),
  };
};

/** Share of the eligible voters that have voted, from 0 to 1. */
export const turnout = (poll: Poll) => Math.min(fraction(totalVotes(poll), poll.electorate), 1);
