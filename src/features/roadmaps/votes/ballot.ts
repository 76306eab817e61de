import type { RoadmapVote, VoteQuestion } from '../api';
import type { RoadmapStatus } from '../shared/model';

type Answer = number | string;

/** The value of the chosen option, by the place of its question. */
export type Answers = Readonly<Record<number, Answer>>;

export const unansweredOf = (questions: readonly VoteQuestion[], answers: Answers) =>
  questions.filter((_, place) => answers[place] === undefined).length;

export const isComplete = (questions: readonly VoteQuestion[], answers: Answers) =>
  questions.length > 0 && unansweredOf(questions, answers) === 0;

/** The vote that follows a shortfall. After the second one a single answer counts. */
export const shortfallVote = (
  { id: roadmapId, status }: { id: string; status: RoadmapStatus },
  userId: string,
  answers: Answers,
): RoadmapVote =>
  status === 10
    ? { roadmapId, voteType: 1, executeType: answers[0], extensionFund: answers[1], userId }
    : { roadmapId, voteType: 2, voteStatus: answers[0], userId };
