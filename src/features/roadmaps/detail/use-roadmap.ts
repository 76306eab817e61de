import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '@/core/hooks/use-latest';
import type { Quiet } from '@/core/request/carry-out';
import type { RoadmapVote } from '../api';
import { afterVote, completed, readRoadmap, tellsVotes, type Roadmap } from './roadmap';

/** The newest reading wins, and what it brings is shown at once. What it could not read stays. */
export function useRoadmap(id: string) {
  const latest = useLatest();
  const [roadmap, setRoadmap] = useState<Roadmap>();
  const [loading, setLoading] = useState(true);

  /** Yields what it read when that tells how the votes stand, and nothing newer is on its way. */
  const reload = async (quiet?: Quiet) => {
    let read: Roadmap | undefined;
    setLoading(true);
    await latest.run(
      () => readRoadmap(id, quiet),
      fresh => {
        if (fresh) setRoadmap(old => completed(fresh, old));
        setLoading(false);
        read = fresh && tellsVotes(fresh) ? fresh : undefined;
      },
    );
    return read;
  };
  const open = useEffectEvent(reload);
  useEffect(() => {
    void open();
  }, []);

  return {
    roadmap,
    loading,
    reload,
    /** Shows a vote that the server has taken. */
    show: (vote: RoadmapVote) => setRoadmap(old => old && afterVote(old, vote)),
  };
}
