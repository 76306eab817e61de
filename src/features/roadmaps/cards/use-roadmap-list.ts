import { useEffect, useEffectEvent, useState } from 'react';
import { useLatest } from '@/core/hooks/use-latest';
import { useToast } from '@/core/overlays/use-toast';
import type { RequestFailure } from '@/core/request/result';
import { getRoadmapList } from '../api';
import type { RoadmapListItem } from '../shared/records';
import type { RoadmapStatus } from '../shared/model';

const PAGE_SIZE = 20;

type Loaded = {
  /** Status filter of these roadmaps; 0 for all. */
  status: RoadmapStatus;
  /** Number of loaded pages. */
  pages: number;
  hasMore: boolean;
  roadmaps: readonly RoadmapListItem[];
};

const NOTHING: Loaded = { status: 0, pages: 0, hasMore: true, roadmaps: [] };

/** Removes duplicates: a new roadmap on the server moves the last one of each page to the next page. */
const newRoadmaps = (known: Loaded['roadmaps'], records: Loaded['roadmaps']) =>
  records.filter(({ roadmapId }) => !known.some(old => old.roadmapId === roadmapId));

/**
 * Roadmaps of a project, filtered by status. If a request fails, the previous roadmaps stay. Only the latest request
 * counts: responses for an earlier filter are dropped.
 */
export function useRoadmapList(projectId: string, loadingText: string) {
  const { showLoading, hideLoading } = useToast();
  const latest = useLatest();
  const [status, setStatus] = useState<RoadmapStatus>(0);
  const [loaded, setLoaded] = useState(NOTHING);
  const [error, setError] = useState<RequestFailure>();
  const [loading, setLoading] = useState<'first' | 'filter' | 'more' | undefined>('first');

  const load = (filter: RoadmapStatus, current: number, reason: typeof loading) => {
    setLoading(reason);
    if (reason !== 'first') showLoading(loadingText);
    const query = { current, size: PAGE_SIZE, projectId, ...(filter && { status: filter }) };
    return latest.run(
      () => getRoadmapList(query),
      ([failure, page]) => {
        hideLoading();
        setLoading(undefined);
        const records = page?.records;
        setError(records ? undefined : (failure ?? {}));
        if (!records) return;
        setLoaded(old => ({
          status: filter,
          pages: current,
          hasMore: records.length === PAGE_SIZE,
          roadmaps:
            current === 1 ? records : [...old.roadmaps, ...newRoadmaps(old.roadmaps, records)],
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
    isFirst: loading === 'first',
    isLoadingMore: loading === 'more',
    /** State to show if there are no roadmaps. */
    request: {
      error,
      loading: loading === 'first',
      reload: () => load(status, 1, 'filter'),
    },
    /** Filter and pages of the roadmaps that are shown. */
    shown: loaded,
    choose: (filter: RoadmapStatus) => {
      setStatus(filter);
      void load(filter, 1, 'filter');
    },
    /** Loads the next page, or retries the one that failed. */
    loadMore: () => {
      const next = loaded.status === status ? loaded.pages + 1 : 1;
      if (!loading && loaded.hasMore) void load(status, next, 'more');
    },
  };
}
