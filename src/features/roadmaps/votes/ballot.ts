import type { RoadmapVote } from '../api';
import type { VoteQuestion } from '../shared/records';
import type { RoadmapStatus } from '../shared/model';

type Answer = number | string;

/** Values of the chosen options, by the index of their question. */
export type Answers = Readonly<Record<number, Answer>>;

export const unansweredOf = (questions: readonly VoteQuestion[], answers: Answers) =>
  questions.filter((_, place) => answers[place] === undefined).length;

export const isComplete = (questions: readonly VoteQuestion[], answers: Answers) =>
  questions.length > 0 && unansweredOf(questions, answers) === 0;

/** Request body of the vote after a shortfall. After the second shortfall, only the first question counts. */
export const shortfallVote = (
  { id: roadmapId, status }: { id: string; status: RoadmapStatus },
  userId: string,
  answers: Answers,
): RoadmapVote =>
  status === 10
    ? { roadmapId, voteType: 1, executeType: answers[0], extensionFund: answers[1], userId }
    : { roadmapId, voteType: 2, voteStatus: answers[0], userId };
