import { create } from 'zustand';
import { persist } from 'zustand/middleware';
import { persisted, restore } from '@/core/stores/persistence';
import { TOKENS, type ThemeTokens, type ThemeType } from './tokens';

type ThemeStore = {
  themeType: ThemeType;
  setThemeType: (themeType: ThemeType) => void;
  getCurrentTheme: () => { theme: ThemeTokens; themeType: ThemeType };
};

export const useThemeStore = create<ThemeStore>()(
  persist(
    (set, get) => ({
      themeType: 'dark',
      setThemeType: themeType => set({ themeType }),
      getCurrentTheme: () => ({ theme: TOKENS[get().themeType], themeType: get().themeType }),
    }),
    {
      name: 'theme-storage',
      skipHydration: true,
      storage: persisted<{ themeType: ThemeType }>(),
      partialize: ({ themeType }) => ({ themeType }),
      merge: (stored, initial) => {
        const themeType = (stored as { themeType?: string } | undefined)?.themeType;
        return themeType === 'light' ? { ...initial, themeType } : initial;
      },
    },
  ),
);

restore(useThemeStore);
