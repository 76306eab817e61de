import { useState } from 'react';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import type { PageQuery } from '@/core/request/pages';
import { useTranslation } from '@/localisation/i18n';
import {
  getUserAirdropProjectPage,
  getUserAirdropStatistics,
  type AirdropStatistics,
} from '../api';

/** Requests and project filter of the airdrop list. */
export const useAirdropList = () => {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { selectedProject } = useRouteParams<'AirdropList'>();
  /** Undefined while loading, null if that failed. */
  const [statistics, setStatistics] = useState<AirdropStatistics | null>();

  const refreshStatistics = async () => {
    const [, fresh] = await getUserAirdropStatistics();
    setStatistics(old => fresh ?? old ?? null);
  };
  return {
    // the first page waits for the totals, so that both appear together
    api: async (query: PageQuery & { projectId?: string }) => {
      const [page] = await Promise.all([
        getUserAirdropProjectPage(query),
        query.current === 1 && refreshStatistics(),
      ]);
      return page;
    },
    params: selectedProject?.id ? { projectId: selectedProject.id } : {},
    statistics,
    currentProjectTypeLabel: selectedProject?.name ?? t('airdrop.allProjects'),
    showProjectFilter: () =>
      push('AirdropProjectSelect', { selectedProjectId: selectedProject?.id }),
  };
};
