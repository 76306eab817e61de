import type { ScreenEntry } from '@/core/navigation/screens';

export const paymentScreens: readonly ScreenEntry[] = [
  { name: 'RechargePage', getComponent: () => require('./buying/RechargePage').RechargePage },
  { name: 'RechargeList', getComponent: () => require('./orders/RechargeList').RechargeList },
  { name: 'RechargeIAP', getComponent: () => require('./store-purchases/RechargeIAP').RechargeIAP },
  { name: 'Payment', getComponent: () => require('./cashier/Payment').Payment },
  { name: 'PayPal', getComponent: () => require('./buying/PayPal').PayPal },
  { name: 'PaymentDetailList', getComponent: () => require('./ledgers/DetailList').DetailList },
  {
    name: 'AssetDetailList',
    getComponent: () => require('./ledgers/AssetDetailList').AssetDetailList,
  },
  { name: 'AssetOverview', getComponent: () => require('./holdings/AssetOverview').AssetOverview },
];
