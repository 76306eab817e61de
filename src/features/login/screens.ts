import type { ScreenEntry } from '@/core/navigation/screens';

export const loginScreens: readonly ScreenEntry[] = [
  { name: 'CodeLogin', getComponent: () => require('./CodeLogin').CodeLogin },
];
