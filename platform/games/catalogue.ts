/*
 * Fills the world with three games and their icons, and lists them with names in the language of
 * the caller.
 */
import type { GameListItem } from '@/features/game/api';
import type { World } from '../base/world';
import { PICTURES } from '../files/files';
import type { Api } from '../http/api';
import { ICONS } from './icons';

const NAMES: Readonly<Record<string, readonly [zh: string, en: string]>> = {
  VURL: ['雎岙', 'TradeVurl'],
  ZFY: ['逐风芽', 'Windsprout'],
  YQF: ['云栖福星', 'Lucky Star'],
};

/**
 * A code without an entry in NAMES keeps the name stored with the game.
 */
export const gameName = ({ gameCode, name }: GameListItem, isEnglish: boolean) =>
  NAMES[gameCode]?.[isEnglish ? 1 : 0] ?? name;

const FORMATS = ['brotli', 'gzip', 'none'] as const;

/**
 * Each game gets one address per format, such as one ending in "/pellorun_gzip/".
 */
export const seedGames = ({ address, files, games, ids }: World) => {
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
        jumpUrl: `${address}/pellorun_${compressFormat}/`,
      })),
    });
  }
};

export const catalogueRoutes = ({ get }: Api) => {
  // The copies carry the translated name, so the stored games keep their Chinese one.
  get<GameListItem[]>('/system/dataProcess/game/list', call =>
    call.world.games.map(game => ({ ...game, name: gameName(game, call.isEnglish) })),
  );
};
