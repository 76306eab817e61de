import type { ScreenEntry } from '@/core/navigation/screens';

export const identityScreens: readonly ScreenEntry[] = [
  { name: 'AuthCenter', getComponent: () => require('./entry/AuthCenter').AuthCenter },
  { name: 'UserAuthInfo', getComponent: () => require('./wizard/UserAuthInfo').UserAuthInfo },
  { name: 'ReAuth', getComponent: () => require('./confirmation/ReAuth').ReAuth },
];
