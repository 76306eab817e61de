import { system } from '@/device/system';

/** iPhones pay through their store. */
export const BUYING_ROUTE = system.os === 'ios' ? 'RechargeIAP' : 'RechargePage';
