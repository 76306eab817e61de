import { ASSET_CODE_QEL } from '@/core/constants';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { getProjectDetail } from '@/features/trading/api';
import { useTranslation } from '@/localisation/i18n';

/** Opens the roadmaps of a project. Further presses are ignored until the project has loaded. */
export function useCardProjectNavigation() {
  const { t } = useTranslation('compute');
  const { push, isOnTop } = useStack();
  const { ToastFail } = useToast();
  return useAction(async (projectId: string) => {
    const [error, project] = await getProjectDetail(projectId);
    if (error || !isOnTop()) return;
    if (!project?.code) return ToastFail(t('card.missing'));
    push('ProjectInfo', {
      projectId,
      currencyPair: `${project.code}/${ASSET_CODE_QEL}`,
      initialTab: 'roadmap',
    });
  }).run;
}
