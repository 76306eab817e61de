import type { TradePreferences } from '@/core/api/user';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { createLoginCheck } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';
import { useTranslation } from '@/localisation/i18n';
import { saveOrderPreference } from '../api';

/**
 * Trade preferences, as stored on the server. Each change sends all of them, so changes are ignored while
 * another request is in flight: they would revert it.
 */
export function useTradePreferences() {
  const { t } = useTranslation('user');
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const preferences = useUserSettings(settings => settings.tradeSettings);

  const { run: change } = useAction(async (chosen: Partial<TradePreferences>) => {
    const { tradeSettings, updateTradeSettings } = useUserSettings.getState();
    const changed = { ...tradeSettings, ...chosen };
    const isSameLogin = createLoginCheck();
    showLoading(t('common:loading.saving'));
    const [error, isSaved] = await saveOrderPreference(changed);
    hideLoading();
    if (error || !isSaved || !isSameLogin()) return;
    updateTradeSettings(changed);
    ToastSuccess(t('settings.trade.success'));
  });
  return { preferences, change };
}
