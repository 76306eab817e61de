import { useRequest } from '@/core/hooks/use-request';
import { isDefined } from '@/core/type-guards';
import { projectQelPoolOverview, qelPoolRechargeQueue } from '../api';

/**
 * The pool of a project, read whenever its tab comes on show. Either part stays as it was until its new answer
 * is there.
 */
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
