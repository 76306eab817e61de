import { useUserInfo } from '@/core/stores/session';
import { forgetFailures } from '@/features/identity/record/failed-checks';
import { forgetRecipient } from '@/features/transfer/personal/recipient';
import { clearFileCaches } from '@/media/files/clear-caches';

/** What a user has looked at goes with their login, and so does what was kept for one of their next steps. */
export const followLogin = () =>
  useUserInfo.subscribe(({ token }, { token: before }) => {
    if (!before || token) return;
    void clearFileCaches();
    void forgetRecipient();
    void forgetFailures();
  });
