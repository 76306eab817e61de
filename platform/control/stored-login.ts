import type { LoginResponse } from '@/features/login/api';

const persisted = (state: object) => JSON.stringify({ state, version: 0 });

/** Storage entries of a browser app with a login and the privacy policy accepted. */
export const storedLogin = ({ accessToken, refreshToken, userInfo }: LoginResponse) => ({
  'secure/access-token': accessToken,
  'secure/refresh-token': refreshToken,
  'user-storage': persisted({ user: userInfo, isVerified: userInfo.isCertified === 1 }),
  'user-settings-storage': persisted({ isAgreePrivacy: true, appPreference: 'all' }),
});
