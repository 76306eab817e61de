import type { ScreenEntry } from '@/core/navigation/screens';

export const transferScreens: readonly ScreenEntry[] = [
  { name: 'Transfer', getComponent: () => require('./personal/Transfer').Transfer },
  {
    name: 'TransferConfirm',
    getComponent: () => require('./personal/TransferConfirm').TransferConfirm,
  },
  {
    name: 'TransferResult',
    getComponent: () => require('./personal/TransferResult').TransferResult,
  },
  {
    name: 'TransferRecord',
    getComponent: () => require('./personal/TransferRecord').TransferRecord,
  },
  {
    name: 'ReceiveTransfer',
    getComponent: () => require('./personal/ReceiveTransfer').ReceiveTransfer,
  },
  {
    name: 'TransferToOthers',
    getComponent: () => require('./personal/TransferToOthers').TransferToOthers,
  },
  {
    name: 'WholesalerTransferDetail',
    getComponent: () =>
      require('./institutional/WholesalerTransferDetail').WholesalerTransferDetail,
  },
  { name: 'Withdraw', getComponent: () => require('./withdrawals/Withdraw').Withdraw },
  { name: 'WithdrawList', getComponent: () => require('./withdrawals/WithdrawList').WithdrawList },
  {
    name: 'WithdrawDetail',
    getComponent: () => require('./withdrawals/WithdrawDetail').WithdrawDetail,
  },
  {
    name: 'WithdrawMethod',
    getComponent: () => require('./withdrawals/WithdrawMethod').WithdrawMethod,
  },
  {
    name: 'WithdrawMethodInfo',
    getComponent: () => require('./withdrawals/WithdrawMethodInfo').WithdrawMethodInfo,
  },
];
