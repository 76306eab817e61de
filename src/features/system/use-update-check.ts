import { useStack } from '@/core/navigation/navigation';
import { useToast } from '@/core/overlays/use-toast';
import { useTranslation } from '@/localisation/i18n';
import { useVersionUpdate } from '@/ui/overlays/VersionUpdateProvider';

type Options = {
  loadingText: string;
  /** Called if the installed version is the latest one. */
  onLatest: () => void;
};

/** Returns a function that checks for an update, for users who ask for it. Available updates open their dialog. */
export function useUpdateCheck({ loadingText, onLatest }: Options) {
  const { t } = useTranslation();
  const { isOnTop } = useStack();
  const { ToastFail, showLoading, hideLoading } = useToast();
  const { checkVersionUpdate } = useVersionUpdate();

  return async () => {
    showLoading(loadingText);
    const { canContinue, failed } = await checkVersionUpdate({ ignoreLimits: true });
    hideLoading();
    if (!isOnTop()) return;
    if (failed) ToastFail(t('common:error.networkError'));
    else if (canContinue) onLatest();
  };
}
