import type { Accounts } from '../accounts/accounts';
import { amount } from './amounts';
import { QEL, type Ledger } from './ledger';

/** What everybody starts with; the ready account has most. */
export const seedLedger = (ledger: Ledger, accounts: Accounts) => {
  accounts.all.forEach(({ id: accountId }, place) => {
    const post = (asset: string, change: number) =>
      ledger.post({
        accountId,
        asset,
        change: amount(change),
        type: 'wholesalerPurchase',
        businessId: '',
      });
    post(QEL, place === 0 ? 128_450.75 : 5_000);
    if (place < 2) post('ZHIX', 860);
  });
};
