import type { ScreenEntry } from '@/core/navigation/screens';

export const userScreens: readonly ScreenEntry[] = [
  { name: 'Settings', getComponent: () => require('./Settings').Settings },
];
