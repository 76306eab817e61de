import type { ScreenEntry } from '@/core/navigation/screens';

const ledgers = (): typeof import('./ledgers/ledgers') => require('./ledgers/ledgers');

export const projectScreens: readonly ScreenEntry[] = [
  { name: 'ProjectInfo', getComponent: () => require('./page/ProjectInfo').ProjectInfo },
  { name: 'RechargeQueue', getComponent: () => require('./queue/RechargeQueue').RechargeQueue },
  { name: 'QelPoolDetailList', getComponent: () => ledgers().QelPoolDetailList },
  { name: 'QelPoolRechargeList', getComponent: () => ledgers().QelPoolRechargeList },
  { name: 'WriteOffList', getComponent: () => ledgers().WriteOffList },
  { name: 'Withhold', getComponent: () => ledgers().Withhold },
  { name: 'ProjectDetail', getComponent: () => require('./showcase/ProjectDetail').ProjectDetail },
];
