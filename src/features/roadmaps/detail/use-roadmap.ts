import { useEffect, useEffectEvent, useState } from 'react';
import { createLatest } from '@/core/request/latest';
import type { RoadmapVote } from '../api';
import { afterVote, completed, readRoadmap, tellsVotes, type Roadmap } from './roadmap';

/** The newest reading wins, and what it brings is shown at once. What it could not read stays. */
export function useRoadmap(id: string) {
  const [latest] = useState(createLatest);
  const [roadmap, setRoadmap] = useState<Roadmap>();
  const [loading, setLoading] = useState(true);

  /** Tells whether it is known now how the votes stand. */
  const reload = async () => {
    let known = false;
    setLoading(true);
    await latest.run(
      () => readRoadmap(id),
      fresh => {
        if (fresh) setRoadmap(old => completed(fresh, old));
        setLoading(false);
        known = fresh !== undefined && tellsVotes(fresh);
      },
    );
    return known;
  };
  const open = useEffectEvent(reload);
  useEffect(() => {
    latest.open();
    void open();
    return latest.close;
  }, [latest]);

  return {
    roadmap,
    loading,
    reload,
    /** Shows a vote that the server has taken. */
    show: (vote: RoadmapVote) => setRoadmap(old => old && afterVote(old, vote)),
  };
}
