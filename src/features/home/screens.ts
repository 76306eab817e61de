/*
 * Registers the tab bar screen, whose module loads when `getComponent` runs.
 */
import type { ScreenEntry } from '@/core/navigation/screens';

export const tabbarScreens: readonly ScreenEntry[] = [
  { name: 'Tabbar', getComponent: () => require('./Tabbar').TabbarContainer },
];
