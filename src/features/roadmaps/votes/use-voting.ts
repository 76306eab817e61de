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
  /** Confirmation before the vote, which cannot be changed later. */
  question?: Parameters<typeof ask>;
  /** Loading text while the vote is sent. */
  waiting: string;
  /** Toast after the vote was accepted. */
  done?: string;
};

type Voting = {
  /** Adds an accepted vote to the displayed roadmap. */
  show: (vote: RoadmapVote) => void;
  /** Reloads the roadmap and resolves to it, or to undefined if the vote data could not be loaded. */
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
    // if the response was lost, the roadmap has just been reloaded
    if (!failure || !isUnanswered(failure)) void reload();
  });
}

export type CastVote = ReturnType<typeof useVoting>['run'];
