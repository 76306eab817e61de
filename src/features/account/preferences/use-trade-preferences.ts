import type { TradePreferences } from '@/core/api/user';
import { useAction } from '@/core/hooks/use-action';
import { useToast } from '@/core/overlays/use-toast';
import { createLoginCheck } from '@/core/stores/session';
import { useUserSettings } from '@/core/stores/settings';
import { useTranslation } from '@/localisation/i18n';
import { saveOrderPreference } from '../api';
import { useStoredSettings } from '../use-stored-settings';

/**
 * Trade preferences, as stored on the server. Show them only once `request` has data. Each change sends all of them, so
 * changes are ignored while another one is in flight, which they would revert.
 *
 * @param progress Text shown while a change is saved.
 */
export function useTradePreferences(progress?: string) {
  const { t } = useTranslation('user');
  const { ToastSuccess, showLoading, hideLoading } = useToast();
  const request = useStoredSettings('loadTradeSettings');
  const preferences = useUserSettings(settings => settings.tradeSettings);

  const { run: change } = useAction(async (chosen: Partial<TradePreferences>) => {
    const { tradeSettings, updateTradeSettings } = useUserSettings.getState();
    const changed = { ...tradeSettings, ...chosen };
    const isSameLogin = createLoginCheck();
    showLoading(progress ?? t('common:loading.saving'));
    const [error, isSaved] = await saveOrderPreference(changed);
    hideLoading();
    // a change without a response may have been saved
    if (error || !isSaved) return request.reload();
    if (!isSameLogin()) return undefined;
    updateTradeSettings(changed);
    return ToastSuccess(t('settings.trade.success'));
  });
  return { request, preferences, change };
}
