import { useRef } from 'react';
import { useAction } from '@/core/hooks/use-action';
import { ask } from '@/core/overlays/ask';
import { useToast } from '@/core/overlays/use-toast';
import { isLost } from '@/core/request/result';
import { useUserInfo } from '@/core/stores/session';
import { roadmapVote, type RoadmapVote } from '../api';

export type Ballot = {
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
  /** Reads the roadmap again; tells whether it is known now how the votes stand. */
  reload: () => Promise<boolean>;
};

/**
 * Casts the votes of a roadmap, one at a time. When an answer was lost, the vote may have been taken all the
 * same: nothing is sent before it is known how things stand.
 */
export function useVoting({ show, reload }: Voting) {
  const { showLoading, hideLoading, ToastSuccess } = useToast();
  const isUnclear = useRef(false);
  const settle = async () => {
    isUnclear.current = !(await reload());
  };
  return useAction(async ({ vote, question, waiting, done = '投票成功' }: Ballot) => {
    if (isUnclear.current) return settle();
    if (question && !(await ask(...question))) return;
    if (!useUserInfo.getState().user) return;
    showLoading(waiting);
    const [failure] = await roadmapVote(vote);
    hideLoading();
    if (!failure) {
      ToastSuccess(done);
      show(vote);
      await reload();
    } else if (isLost(failure)) {
      await settle();
    }
  });
}

export type CastVote = ReturnType<typeof useVoting>['run'];
