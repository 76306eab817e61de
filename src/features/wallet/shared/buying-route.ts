import { system } from '@/device/system';

/** On iOS, QEL is bought with in-app purchases. */
export const BUYING_ROUTE = system.os === 'ios' ? 'RechargeIAP' : 'RechargePage';
