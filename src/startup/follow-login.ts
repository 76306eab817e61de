import { useUserInfo } from '@/core/stores/session';
import { clearFileCaches } from '@/media/files/clear-caches';

/** What a user has looked at goes with their login. */
export const followLogin = () =>
  useUserInfo.subscribe(({ token }, { token: before }) => {
    if (before && !token) void clearFileCaches();
  });
