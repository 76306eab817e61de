import type { GameListItem } from '@/features/game/api';
import { topic } from '../base/topic';
import { servePages } from '../pages/serve';
import { catalogueRoutes, seedGames } from './catalogue';
import { dataRoutes, type TaskRecord } from './data';
import { serveGameServer } from './game-server';
import { itemControls, itemRoutes, type Purchase } from './items';
import { sessionRoutes, type GameSession } from './sessions';
import { trainingRoutes, type Archive, type Audit } from './training';

declare module '../base/world' {
  interface World {
    games: GameListItem[];
    purchases: Purchase[];
    /** False if item purchases should fail. */
    deliversItems: boolean;
    /** Newest first. */
    gameSessions: GameSession[];
    /** Archives by account id. */
    archives: Map<string, Archive>;
    audits: Audit[];
    taskRecords: TaskRecord[];
  }
}

/** Games, and the endpoints that their pages use through the app. */
export const games = topic({
  create: () => ({
    games: [],
    purchases: [],
    deliversItems: true,
    gameSessions: [],
    archives: new Map(),
    audits: [],
    taskRecords: [],
  }),
  seed: seedGames,
  routes: api => {
    catalogueRoutes(api);
    itemRoutes(api);
    sessionRoutes(api);
    trainingRoutes(api);
    dataRoutes(api);
  },
  serve: (app, world) => {
    serveGameServer(app, world);
    for (const format of ['brotli', 'gzip', 'none'] as const) {
      servePages(app, `/pellorun_${format}`, 'games/page', format);
    }
  },
  controls: world => ({
    ...itemControls(world),

    /** Starts a training of the main game for the first account. */
    startTraining: (projectName = '沃岚一号') => {
      const accountId = world.accounts.all[0]?.id ?? '';
      world.archives.set(accountId, { record: {}, startTime: world.clock.now(), projectName });
    },
  }),
});
