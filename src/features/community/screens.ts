import type { ScreenEntry } from '@/core/navigation/screens';

export const communityScreens: readonly ScreenEntry[] = [
  { name: 'HomePage', getComponent: () => require('./home-pages/HomePage').HomePage },
  {
    name: 'OtherPeoplesHomepage',
    getComponent: () => require('./home-pages/OtherPeoplesHomepage').OtherPeoplesHomepage,
  },
  { name: 'Search', getComponent: () => require('./search/Search').Search },
];
