import { useRef } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { carryOut } from '@/core/request/carry-out';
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
  reload: () => Promise<Roadmap | undefined>;
};

/** After a shortfall the platform tells that somebody has voted, not what: it may have been another vote. */
const tellsChoice = ({ voteType }: RoadmapVote) => voteType !== 1 && voteType !== 2;

/** Casts the votes of a roadmap, one at a time. */
export function useVoting({ show, reload }: Voting) {
  const { showLoading, hideLoading, ToastSuccess } = useToast();
  /** A vote has failed, and so has the question how things stand. */
  const isUnclear = useRef(false);

  const wasCounted = async (vote: RoadmapVote) => {
    const roadmap = await reload();
    isUnclear.current = !roadmap;
    return roadmap !== undefined && isCounted(roadmap, vote);
  };

  return useAction(async ({ vote, question, waiting, done = '投票成功' }: Ballot) => {
    // an earlier one may have been counted, whatever was chosen: then the user sees how things stand
    if (isUnclear.current) {
      const roadmap = await reload();
      isUnclear.current = !roadmap;
      if (!roadmap || [0, 1].some(voteStatus => isCounted(roadmap, { ...vote, voteStatus })))
        return;
    }
    if (question && !(await ask(...question))) return;
    if (!useUserInfo.getState().user) return;
    showLoading(waiting);
    const [failure] = await carryOut(
      quiet => roadmapVote(vote, quiet),
      async (_, refusal) =>
        (await wasCounted(vote)) && (isUnanswered(refusal) || tellsChoice(vote)),
    );
    hideLoading();
    if (failure) return;
    ToastSuccess(done);
    show(vote);
    void reload();
  });
}

export type CastVote = ReturnType<typeof useVoting>['run'];
