import type { ScreenEntry } from '@/core/navigation/screens';

export const identityScreens: readonly ScreenEntry[] = [
  { name: 'AuthCenter', getComponent: () => require('./entry/AuthCenter').AuthCenter },
  { name: 'UserAuthInfo', getComponent: () => require('./wizard/UserAuthInfo').UserAuthInfo },
  { name: 'StartingAuth', getComponent: () => require('./wizard/UserAuthInfo').StartingAuth },
  {
    name: 'OverseasUserAuth',
    getComponent: () => require('./overseas/OverseasUserAuth').OverseasUserAuth,
  },
  {
    name: 'NetworkIdentity',
    getComponent: () => require('./network-identity/NetworkIdentity').NetworkIdentity,
  },
  {
    name: 'CompleteAccountInfo',
    getComponent: () => require('./completion/CompleteAccountInfo').CompleteAccountInfo,
  },
  { name: 'ReAuth', getComponent: () => require('./confirmation/ReAuth').ReAuth },
];
