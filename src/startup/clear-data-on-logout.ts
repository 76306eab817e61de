import { useUserInfo } from '@/core/stores/session';
import { forgetFailures } from '@/features/identity/record/failed-checks';
import { forgetRecipient } from '@/features/transfer/personal/recipient';
import { clearFileCaches } from '@/media/files/clear-caches';

/** Deletes cached files and unfinished steps of a user on logout. */
export const clearDataOnLogout = () =>
  useUserInfo.subscribe(({ token }, { token: before }) => {
    if (!before || token) return;
    void clearFileCaches();
    void forgetRecipient();
    void forgetFailures();
  });
