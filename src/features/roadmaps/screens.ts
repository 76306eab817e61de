/*
 * Maps three screen names to their components. `require` runs inside `getComponent`, so listing a
 * screen here does not load its module.
 */
import type { ScreenEntry } from '@/core/navigation/screens';

export const roadmapScreens: readonly ScreenEntry[] = [
  { name: 'RoadMapDetail', getComponent: () => require('./detail/RoadMapDetail').RoadMapDetail },
  {
    name: 'RoadMapGanttChart',
    getComponent: () => require('./gantt/RoadMapGanttChart').RoadMapGanttChart,
  },
  {
    name: 'RoadMapDaysSetting',
    getComponent: () => require('./days-setting/RoadMapDaysSetting').RoadMapDaysSetting,
  },
];
