import type { ScreenEntry } from '@/core/navigation/screens';

export const gameScreens: readonly ScreenEntry[] = [
  {
    name: 'GameList',
    getComponent: () => require('./list/GameList').GameList,
    options: { animation: 'fade' },
  },
  { name: 'UnityWebGL', getComponent: () => require('./screen/UnityWebGL').UnityWebGL },
];
