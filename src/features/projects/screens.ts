import type { ScreenEntry } from '@/core/navigation/screens';

export const projectScreens: readonly ScreenEntry[] = [
  { name: 'ProjectInfo', getComponent: () => require('./page/ProjectInfo').ProjectInfo },
];
