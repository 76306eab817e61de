import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '@/core/hooks/use-latest';
import type { Quiet } from '@/core/request/carry-out';
import type { RoadmapVote } from '../api';
import {
  afterVote,
  hasVoteData,
  isWhole,
  readRoadmap,
  withPreviousData,
  type Roadmap,
} from './roadmap';

/** Loads a roadmap. Only the latest request counts, and parts that fail to reload keep their previous data. */
export function useRoadmap(id: string) {
  const latest = useLatest();
  const [roadmap, setRoadmap] = useState<Roadmap>();
  const [loading, setLoading] = useState(true);
  const [hasFailed, setFailed] = useState(false);

  /** Resolves to the loaded roadmap, or to undefined if vote data are missing or a newer request was started. */
  const reload = async (quiet?: Quiet) => {
    let loaded: Roadmap | undefined;
    setLoading(true);
    await latest.run(
      () => readRoadmap(id, quiet),
      fresh => {
        if (fresh) setRoadmap(old => withPreviousData(fresh, old));
        setFailed(!fresh || !isWhole(fresh));
        setLoading(false);
        loaded = fresh && hasVoteData(fresh) ? fresh : undefined;
      },
    );
    return loaded;
  };
  const open = useEffectEvent(reload);
  useEffect(() => {
    void open();
  }, []);

  return {
    roadmap,
    loading,
    reload,
    /** Fails if a part could not be loaded, so that the page shows old data or none. */
    request: { error: hasFailed ? {} : undefined, loading, reload },
    /** Shows a vote that the server has accepted. */
    show: (vote: RoadmapVote) => setRoadmap(old => old && afterVote(old, vote)),
  };
}
