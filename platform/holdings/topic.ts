import type { AssetSentimentStats, UserAssetRecord } from '@/features/wallet/api';
import { topic } from '../base/topic';
import type { Call } from '../http/call';
import { refuse, type RefusalRow } from '../http/refusal';
import { amount } from '../ledger/amounts';
import { QEL, type Library } from '../ledger/ledger';
import { Favourites } from './favourites';
import { Sentiments } from './sentiments';
import { circulating, computeAccount, products, profit, toHolding, worth } from './records';

declare module '../base/world' {
  interface World {
    favourites: Favourites;
    sentiments: Sentiments;
  }
}

const ALREADY_VOTED: RefusalRow = [4011, '您已投过票', 'You have already voted'];

const requestedProduct = (call: Call) => {
  const code = call.text('assetCode');
  return call.world.projects.find(project => project.code === code)?.code ?? refuse('notFound');
};

/**
 * Moves an asset between the account's libraries. Direction 1 is from fixed to circulation, 2 the
 * reverse.
 */
const moveBetweenLibraries = (call: Call) => {
  const { ledger, ids } = call.world;
  const { id: accountId } = call.account;
  const asset = call.text('assetCode');
  const change = amount(call.number('amount'));
  const isOut = call.number('direction') === 1;
  const [from, to]: [Library, Library] = isOut
    ? ['fixed', 'circulation']
    : ['circulation', 'fixed'];
  if (change <= 0n) refuse('badRequest', 'amount');
  if (change > ledger.available(accountId, asset, from)) refuse('tooLittle');
  const entry = {
    accountId,
    asset,
    type: isOut ? 'toCirculation' : 'toFixed',
    businessId: ids.next(),
  } as const;
  ledger.post({ ...entry, library: from, change: -change });
  ledger.post({ ...entry, library: to, change });
  return true;
};

/** Balances, favourite products and sentiment votes. */
export const holdings = topic({
  create: () => ({ favourites: new Favourites(), sentiments: new Sentiments() }),
  seed: ({ accounts, favourites }) => {
    const [first] = accounts.all;
    if (first) ['ZHIX', 'HAIY'].forEach(code => favourites.add(first.id, code));
  },
  routes: ({ get, post }) => {
    // new accounts also get a row for QEL
    get<UserAssetRecord[]>('/user-assets/list', ({ world, account, isEnglish }) =>
      [...new Set([...world.ledger.assets(account.id), QEL])].map(asset =>
        toHolding(world, account, asset, isEnglish),
      ),
    );
    post('/user-assets/trading/list/page', call => {
      const size = call.number('size');
      const rows = circulating(call.world, call.account);
      return { records: rows.slice((call.number('page') - 1) * size, call.number('page') * size) };
    });
    post('/user-assets/trading/transfer-self', moveBetweenLibraries);

    get('/user-assets/dashboard/computing/detail', call =>
      computeAccount(call.world, call.account),
    );
    get('/user-assets/dashboard/pow/daily-change', call => products(call.world, call.account));
    get('/user-assets/getUserAssetProfit', call => {
      const { todayProfit, cumulativeProfit } = profit(call.world, call.account);
      return { todayProfit, cumulativeProfit };
    });
    get('/user-assets/getUserAssetProfitList', call => profit(call.world, call.account).days);
    get('/user-assets/convertTotalAssetAmount', call => ({
      convertTotalAsset: worth(call.world, call.account),
    }));

    get<boolean>('/user-assets/favorite/check/:code', call =>
      call.world.favourites.has(call.account.id, call.param('code')),
    );
    post('/user-assets/favorite/add', call =>
      call.world.favourites.add(call.account.id, requestedProduct(call)),
    );
    post('/user-assets/favorite/unfavorite', call =>
      call.world.favourites.remove(call.account.id, requestedProduct(call)),
    );

    post<AssetSentimentStats>('/user-assets/sentiment/stats', call =>
      call.world.sentiments.stats(call.account.id, requestedProduct(call)),
    );
    post('/user-assets/sentiment/support', call => {
      const vote = call.number('sentimentType');
      if (vote !== 1 && vote !== 2) return refuse('badRequest', 'sentimentType');
      const isNew = call.world.sentiments.vote(call.account.id, requestedProduct(call), vote);
      return isNew || refuse(ALREADY_VOTED);
    });
  },
});
