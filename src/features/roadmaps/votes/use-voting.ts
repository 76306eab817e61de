import { useAction } from '@/core/hooks/use-action';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut, type Quiet } from '@/core/request/carry-out';
import { isUnanswered } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { roadmapVote, type RoadmapVote } from '../api';
import { isCounted, type Roadmap } from '../detail/roadmap';

type Ballot = {
  vote: RoadmapVote;
  /** Asked first: a vote cannot be taken back. */
  question?: Parameters<typeof ask>;
  /** Said while the vote is on its way, and once it is taken. */
  waiting: string;
  done?: string;
};

type Voting = {
  /** Shows the vote in the roadmap. */
  show: (vote: RoadmapVote) => void;
  /** Reads the roadmap again; yields it when it is known now how the votes stand. */
  reload: (quiet?: Quiet) => Promise<Roadmap | undefined>;
};

/** Casts the votes of a roadmap, one at a time. */
export function useVoting({ show, reload }: Voting) {
  const { showLoading, hideLoading, ToastSuccess } = useToast();
  return useAction(async ({ vote, question, waiting, done = '投票成功' }: Ballot) => {
    if (question && !(await ask(...question))) return;
    if (!useUserInfo.getState().user) return;
    showLoading(waiting);
    const [failure] = await carryOut(
      quiet => roadmapVote(vote, quiet),
      async quiet => {
        const roadmap = await reload(quiet);
        return roadmap && isCounted(roadmap, vote);
      },
    );
    hideLoading();
    if (!failure) {
      ToastSuccess(done);
      show(vote);
    }
    // without an answer, the votes have just been read
    if (!failure || !isUnanswered(failure)) void reload();
  });
}

export type CastVote = ReturnType<typeof useVoting>['run'];
