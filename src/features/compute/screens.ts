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
  {
    name: 'PowDetails',
    getComponent: () => require('./ledgers/PowDetails').PowDetails,
  },
  {
    name: 'ComputeRecords',
    getComponent: () => require('./ledgers/ComputeRecords').ComputeRecords,
  },
  {
    name: 'ComputeRecordDetail',
    getComponent: () => require('./ledgers/ComputeRecordDetail').ComputeRecordDetail,
  },
  {
    name: 'ComputeCardActivation',
    getComponent: () => require('./cards/ComputeCardActivation').ComputeCardActivation,
  },
  {
    name: 'ComputeCardActivationSuccess',
    getComponent: () =>
      require('./cards/ComputeCardActivationSuccess').ComputeCardActivationSuccess,
  },
  {
    name: 'ComputeCardUsage',
    getComponent: () => require('./cards/ComputeCardUsage').ComputeCardUsage,
  },
  {
    name: 'ComputeCardUsageDetail',
    getComponent: () => require('./cards/ComputeCardUsageDetail').ComputeCardUsageDetail,
  },
  {
    name: 'ComputeCardSupportedProjects',
    getComponent: () =>
      require('./cards/ComputeCardSupportedProjects').ComputeCardSupportedProjects,
  },
  {
    name: 'AirdropList',
    getComponent: () => require('./airdrops/AirdropList').AirdropList,
  },
  {
    name: 'AirdropProjectSelect',
    getComponent: () => require('./airdrops/AirdropProjectSelect').AirdropProjectSelect,
  },
  {
    name: 'AirdropDetail',
    getComponent: () => require('./airdrops/AirdropDetail').AirdropDetail,
  },
  {
    name: 'AirdropUnlockDetail',
    getComponent: () => require('./airdrops/AirdropUnlockDetail').AirdropUnlockDetail,
  },
];
