import type { World } from '../base/world';
import { amount } from './amounts';
import { QEL } from './ledger';

/** Long enough ago that everything else in the accounts came later. */
const OPENED_MS = 240 * 86_400_000;

/** What everybody starts with; the ready account has most. */
export const seedLedger = ({ accounts, clock, ledger }: World) => {
  const time = clock.now() - OPENED_MS;
  accounts.all.forEach(({ id: accountId }, place) => {
    const post = (asset: string, change: number) =>
      ledger.post({
        accountId,
        asset,
        change: amount(change),
        type: 'wholesalerPurchase',
        businessId: '',
        time,
      });
    post(QEL, place === 0 ? 128_450.75 : 5_000);
    if (place < 2) post('ZHIX', 860);
  });
};
