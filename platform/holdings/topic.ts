import type { AssetSentimentStats, UserAssetRecord } from '@/features/wallet/api';
import { topic } from '../base/topic';
import type { Call } from '../http/call';
import { refuse, type RefusalRow } from '../http/refusal';
import { toNumber } from '../ledger/amounts';
import { QEL } from '../ledger/ledger';
import { dayOf } from '../market/pairs';
import { Favourites } from './favourites';
import { Moods } from './moods';

declare module '../base/world' {
  interface World {
    favourites: Favourites;
    moods: Moods;
  }
}

const VOTED: RefusalRow = [4011, '您已投过票', 'You have already voted'];

const toHolding = ({ world, account, isEnglish }: Call, assetCode: string): UserAssetRecord => {
  const { ledger, projects, pairs } = world;
  const project = projects.find(({ code }) => code === assetCode);
  const pair = pairs.find(({ name }) => name === `${assetCode}/${QEL}`);
  const day = pair && dayOf(world, pair);
  const total = toNumber(ledger.balance(account.id, assetCode));
  const available = toNumber(ledger.available(account.id, assetCode));
  return {
    id: `${account.id}-${assetCode}`,
    assetCode,
    assetName: project?.name[isEnglish ? 1 : 0] ?? assetCode,
    assetIcon: project?.icon,
    projectId: project?.id,
    isCreator: project?.memberIds[0] === account.id,
    valueInQel: Number((total * (day?.currentPrice ?? 1)).toFixed(4)),
    priceChangePercent: day?.priceChangePercent ?? 0,
    totalAmount: total,
    availableAmount: available,
    frozenAmount: Number((total - available).toFixed(8)),
    canTradingAmount: available,
    preOrderAmount: 0,
    isPreorderProject: false,
    assetTotalAmount: total,
  };
};

const askedProduct = (call: Call) => {
  const code = call.text('assetCode');
  return call.world.projects.find(project => project.code === code)?.code ?? refuse('notFound');
};

/** What everybody holds, marks as a favourite, and thinks of a product. */
export const holdings = topic({
  create: () => ({ favourites: new Favourites(), moods: new Moods() }),
  seed: ({ accounts, favourites }) => {
    const [first] = accounts.all;
    if (first) ['ZHIX', 'HAIY'].forEach(code => favourites.add(first.id, code));
  },
  routes: ({ get, post }) => {
    get<UserAssetRecord[]>('/user-assets/list', call =>
      call.world.ledger.assets(call.account.id).map(asset => toHolding(call, asset)),
    );

    get<boolean>('/user-assets/favorite/check/:code', call =>
      call.world.favourites.has(call.account.id, call.param('code')),
    );
    post('/user-assets/favorite/add', call =>
      call.world.favourites.add(call.account.id, askedProduct(call)),
    );
    post('/user-assets/favorite/unfavorite', call =>
      call.world.favourites.remove(call.account.id, askedProduct(call)),
    );

    post<AssetSentimentStats>('/user-assets/sentiment/stats', call =>
      call.world.moods.stats(call.account.id, askedProduct(call)),
    );
    post('/user-assets/sentiment/support', call => {
      const vote = call.number('sentimentType');
      if (vote !== 1 && vote !== 2) return refuse('badRequest', 'sentimentType');
      const isNew = call.world.moods.vote(call.account.id, askedProduct(call), vote);
      return isNew || refuse(VOTED);
    });
  },
});
