import type { GameListItem, PellorunTrainingStatus } from '@/features/game/api';
import { topic } from '../base/topic';
import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import { ICONS } from './icons';

/** A training of the main game: it ends by itself after ten minutes. */
type Training = { startTime: number; projectName: string };

declare module '../base/world' {
  interface World {
    games: GameListItem[];
    /** The last training of each account, by its id. */
    trainings: Map<string, Training>;
  }
}

const TRAINING_MS = 600_000;

const NAMES: Readonly<Record<string, readonly [zh: string, en: string]>> = {
  VURL: ['雎岙', 'TradeVurl'],
  ZFY: ['逐风芽', 'Windsprout'],
  YQF: ['云栖福星', 'Lucky Star'],
};
const FORMATS = ['brotli', 'gzip', 'none'] as const;

const seedGames = ({ address, files, games, ids }: World) => {
  for (const gameCode of ['VURL', 'ZFY', 'YQF'] as const) {
    const icon = `${PICTURES}/games/${gameCode}.png`;
    files.put(icon, () => ICONS[gameCode]());
    games.push({
      id: ids.next(),
      gameCode,
      name: NAMES[gameCode]?.[0] ?? '',
      avatar: address + icon,
      resources: FORMATS.map(compressFormat => ({
        compressFormat,
        jumpUrl: `${address}/pellorun_${compressFormat}/?game=${gameCode}`,
      })),
    });
  }
};

/** The games, and what their pages ask the platform for. */
export const games = topic({
  create: () => ({ games: [], trainings: new Map() }),
  seed: seedGames,
  routes: ({ get }) => {
    get<GameListItem[]>('/system/dataProcess/game/list', call =>
      call.world.games.map(game => ({
        ...game,
        name: NAMES[game.gameCode]?.[call.isEnglish ? 1 : 0] ?? game.name,
      })),
    );

    get<PellorunTrainingStatus | null>(
      '/game/pello-run-archive/getPellorunTrainingStatus',
      ({ world, account }) => {
        const training = world.trainings.get(account.id);
        const runs = training && world.clock.now() < training.startTime + TRAINING_MS;
        return runs ? training : null;
      },
    );
  },
  controls: ({ clock, games, trainings, accounts }) => ({
    /** Takes all games away, or leaves those of the given codes. */
    offerGames: (...codes: string[]) => {
      games.splice(0, games.length, ...games.filter(({ gameCode }) => codes.includes(gameCode)));
    },

    /** A training begins in the game, in the name of the first account. */
    startTraining: (projectName = '沃岚一号') => {
      const accountId = accounts.all[0]?.id ?? '';
      trainings.set(accountId, { startTime: clock.now(), projectName });
    },
  }),
});
