import { useRequest } from '@/core/hooks/use-request';
import { useRouteParams, useStack } from '@/core/navigation/navigation';
import type { PageQuery } from '@/core/request/pages';
import { useTranslation } from '@/localisation/i18n';
import { getUserAirdropProjectPage, getUserAirdropStatistics } from '../api';

/** Requests and project filter of the airdrop list. */
export const useAirdropList = () => {
  const { t } = useTranslation('user');
  const { push } = useStack();
  const { selectedProject } = useRouteParams<'AirdropList'>();
  const statistics = useRequest(getUserAirdropStatistics, [], { when: false });
  return {
    // the first page waits for the totals, so that both appear together
    api: async (query: PageQuery & { projectId?: string }) => {
      const [page] = await Promise.all([
        getUserAirdropProjectPage(query),
        query.current === 1 && statistics.reload(),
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
