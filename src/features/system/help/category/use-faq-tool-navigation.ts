import { getLatestUserInfo } from '@/core/api/user';
import { useAction } from '@/core/hooks/use-action';
import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { request } from '@/core/request/request';
import { usePayPasswordEntry } from '@/features/account/shared/use-pay-password-entry';
import { useTranslation } from '@/localisation/i18n';
import { imageCache } from '@/media/images/image-cache';
import { useUpdateCheck } from '../../use-update-check';
import { cacheFile } from '../cache-file';
import { toolOf, type ToolTask } from './tools';

/** Handles a press on a help tool: opens its screen or runs its action. */
export function useFaqToolNavigation() {
  const { t } = useTranslation('settings');
  const { push, isOnTop } = useStack();
  const { ToastSuccess, ToastFail, showLoading, hideLoading } = useToast();
  const payPassword = usePayPasswordEntry();

  const checkUpdate = useUpdateCheck({
    loadingText: t('faq.tools.checkingUpdate'),
    onLatest: () => ToastSuccess(t('faq.tools.latestVersion')),
  });

  const clearCache = () => {
    cacheFile.clear();
    imageCache.clear();
    ToastSuccess(t('faq.tools.cacheCleared'));
  };

  const openMigration = async () => {
    showLoading(t('common:loading.loading'));
    const [error, latest] = await getLatestUserInfo();
    hideLoading();
    if (!isOnTop()) return;
    if (error) return request.showFailure(error);
    const { latestMigrationId, responseDeadline } = latest?.userMigrationVO ?? {};
    if (latestMigrationId && responseDeadline) {
      push('UserMigration', { latestMigrationId, responseDeadline });
    } else {
      ToastFail(t('faq.tools.noPendingMigration'));
    }
  };

  const tasks: Readonly<Record<ToolTask, () => unknown>> = {
    payPassword: payPassword.run,
    checkUpdate,
    clearCache,
    migration: openMigration,
  };

  const { run: handleToolPress } = useAction(async (code: string | null | undefined) => {
    const action = toolOf(code);
    if (action === undefined) ToastFail(t('faq.tools.unavailable'));
    else if (typeof action === 'string') await tasks[action]();
    else action(push);
  });
  return { handleToolPress };
}
