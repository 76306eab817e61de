import { create } from 'zustand';
import type { RequestFailure } from '@/core/request/result';
import { getGameList, type GameListItem } from '../api';

type GameStore = {
  gameList: readonly GameListItem[];
  /** Whether the list has been loaded. Until then it is empty. */
  isKnown: boolean;
  loading: boolean;
  /** Error of the last request, which leaves the list as it was. */
  error: RequestFailure | undefined;
  fetchGameList: () => Promise<void>;
};

/** All games of the platform, shared by the home tab and the game list. */
export const useGameStore = create<GameStore>()(set => ({
  gameList: [],
  isKnown: false,
  loading: false,
  error: undefined,
  fetchGameList: async () => {
    set({ loading: true });
    const [error, games] = await getGameList();
    if (error) return set({ error, loading: false });
    const gameList = Array.isArray(games) ? games.filter(Boolean) : [];
    return set({ gameList, isKnown: true, error: undefined, loading: false });
  },
}));
