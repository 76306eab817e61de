import type { ScreenEntry } from '@/core/navigation/screens';

export const roadmapScreens: readonly ScreenEntry[] = [
  { name: 'RoadMapDetail', getComponent: () => require('./detail/RoadMapDetail').RoadMapDetail },
];
