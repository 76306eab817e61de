import { create } from 'zustand';
import { getGameList, type GameListItem } from '../api';

type GameStore = {
  gameList: readonly GameListItem[];
  loading: boolean;
  /** Replaces the whole list; one that cannot be read is empty. */
  fetchGameList: () => Promise<void>;
};

/** The games that the platform offers, for as long as the app runs. */
export const useGameStore = create<GameStore>()(set => ({
  gameList: [],
  loading: false,
  fetchGameList: async () => {
    set({ loading: true });
    const [, games] = await getGameList();
    set({ gameList: Array.isArray(games) ? games.filter(Boolean) : [], loading: false });
  },
}));
