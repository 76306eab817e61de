import { useRequest } from '@/core/hooks/use-request';
import type { ApiResult } from '@/core/request/result';
import { useUserSettings } from '@/core/stores/settings';

/**
 * Loads settings of the account into `useUserSettings` on every focus of the screen. If they failed to load at the
 * login, the stored ones are only the defaults, so don't show them before `data` is set.
 */
export const useStoredSettings = (loader: 'loadTradeSettings' | 'checkTotpEnabledStatus') =>
  useRequest<true>(
    async (): Promise<ApiResult<true>> =>
      (await useUserSettings.getState()[loader]()) ? [null, true] : [{}, undefined],
    [],
    { onFocus: true },
  );
