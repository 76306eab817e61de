import { create } from 'zustand';
import { getGameList, type GameListItem } from '../api';

type GameStore = {
  gameList: readonly GameListItem[];
  loading: boolean;
  /** Reloads the list; it becomes empty if the request fails. */
  fetchGameList: () => Promise<void>;
};

/** All games of the platform, shared by the home tab and the game list. */
export const useGameStore = create<GameStore>()(set => ({
  gameList: [],
  loading: false,
  fetchGameList: async () => {
    set({ loading: true });
    const [, games] = await getGameList();
    set({ gameList: Array.isArray(games) ? games.filter(Boolean) : [], loading: false });
  },
}));
