import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '@/core/hooks/use-latest';
import { useToast } from '@/core/overlays/use-toast';
import type { RequestFailure } from '@/core/request/result';
import { getRoadmapList, type RoadmapListItem } from '../api';
import type { RoadmapStatus } from '../shared/model';

const SIZE = 20;

type Loaded = {
  /** The filter that the roadmaps were loaded for; 0 for none. */
  status: RoadmapStatus;
  /** How many of its pages are there. */
  pages: number;
  hasMore: boolean;
  roadmaps: readonly RoadmapListItem[];
};

const NOTHING: Loaded = { status: 0, pages: 0, hasMore: true, roadmaps: [] };

/** A roadmap that was added meanwhile moves the last one of a page on to the next. */
const newTo = (known: Loaded['roadmaps'], records: Loaded['roadmaps']) =>
  records.filter(({ roadmapId }) => !known.some(old => old.roadmapId === roadmapId));

/**
 * The roadmaps of a project, by status. What is there stays when a call fails. The newest call wins: the answer
 * for an earlier filter is dropped.
 */
export function useRoadmapList(projectId: string, loadingText: string) {
  const { showLoading, hideLoading } = useToast();
  const latest = useLatest();
  const [status, setStatus] = useState<RoadmapStatus>(0);
  const [loaded, setLoaded] = useState(NOTHING);
  const [error, setError] = useState<RequestFailure>();
  const [waitsFor, setWaitsFor] = useState<'first' | 'filter' | 'more' | undefined>('first');

  const load = (filter: RoadmapStatus, current: number, reason: typeof waitsFor) => {
    setWaitsFor(reason);
    if (reason !== 'first') showLoading(loadingText);
    const query = { current, size: SIZE, projectId, ...(filter && { status: filter }) };
    return latest.run(
      () => getRoadmapList(query),
      ([failure, page]) => {
        hideLoading();
        setWaitsFor(undefined);
        const records = page?.records;
        setError(records ? undefined : (failure ?? {}));
        if (!records) return;
        setLoaded(old => ({
          status: filter,
          pages: current,
          hasMore: records.length === SIZE,
          roadmaps: current === 1 ? records : [...old.roadmaps, ...newTo(old.roadmaps, records)],
        }));
      },
    );
  };

  const open = useEffectEvent(() => {
    if (projectId) void load(0, 1, 'first');
  });
  useEffect(() => open(), [projectId]);

  return {
    status,
    roadmaps: loaded.roadmaps,
    isFirst: waitsFor === 'first',
    isLoadingMore: waitsFor === 'more',
    /** For what stands in place of the roadmaps. */
    request: {
      error,
      loading: waitsFor === 'first',
      reload: () => load(status, 1, 'filter'),
    },
    /** The filter and the page that are shown. */
    shown: loaded,
    choose: (filter: RoadmapStatus) => {
      setStatus(filter);
      void load(filter, 1, 'filter');
    },
    /** The next page, or the one that failed. */
    loadMore: () => {
      const next = loaded.status === status ? loaded.pages + 1 : 1;
      if (!waitsFor && loaded.hasMore) void load(status, next, 'more');
    },
  };
}
