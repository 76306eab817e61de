import type { ScreenEntry } from '@/core/navigation/screens';

export const computeScreens: readonly ScreenEntry[] = [
  { name: 'Apply', getComponent: () => require('./applications/Apply').Apply },
  { name: 'ApplyDetail', getComponent: () => require('./applications/ApplyDetail').ApplyDetail },
  { name: 'ApplyRecords', getComponent: () => require('./applications/ApplyRecords').ApplyRecords },
  {
    name: 'ApplyEnterpriseList',
    getComponent: () => require('./applications/ApplyEnterpriseList').ApplyEnterpriseList,
  },
  {
    name: 'AccountDetails',
    getComponent: () => require('./account/AccountDetails').AccountDetails,
  },
  { name: 'PowTransfer', getComponent: () => require('./account/PowTransfer').PowTransfer },
];
