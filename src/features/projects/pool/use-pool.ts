import { useRequest } from '@/core/hooks/use-request';
import { isDefined } from '@/core/type-guards';
import { projectQelPoolOverview, qelPoolRechargeQueue } from '../api';

/** QEL pool of a project, reloaded whenever its tab is shown. The previous data stay visible in the meantime. */
export const usePool = (projectId: string, isShown: boolean) => {
  const reading = { onFocus: true, when: isShown && projectId !== '' };
  const overview = useRequest(() => projectQelPoolOverview(projectId), [projectId], reading);
  const queue = useRequest(() => qelPoolRechargeQueue(projectId), [projectId], reading);
  return {
    overview: overview.data ?? undefined,
    overviewRequest: overview,
    queue: Array.isArray(queue.data) ? queue.data.filter(isDefined) : [],
    queueRequest: queue,
    reload: () => {
      void overview.reload();
      void queue.reload();
    },
  };
};

export type Pool = ReturnType<typeof usePool>;
