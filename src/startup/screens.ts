import type { ScreenEntry } from '@/core/navigation/screens';
import { userScreens } from '@/features/account/screens';
import { communityScreens } from '@/features/community/screens';
import { computeScreens } from '@/features/compute/screens';
import { gameScreens } from '@/features/game/screens';
import { tabbarScreens } from '@/features/home/screens';
import { identityScreens } from '@/features/identity/screens';
import { loginScreens } from '@/features/login/screens';
import { projectScreens } from '@/features/projects/screens';
import { messageScreens } from '@/features/messages/screens';
import { roadmapScreens } from '@/features/roadmaps/screens';
import { systemScreens } from '@/features/system/screens';
import { orderScreens, tradeScreens } from '@/features/trading/screens';
import { transferScreens } from '@/features/transfer/screens';
import { paymentScreens } from '@/features/wallet/screens';

const baseScreens: readonly ScreenEntry[] = [
  { name: 'Welcome', getComponent: () => require('@/startup/welcome/Welcome').Welcome },
];

const developmentScreens: readonly ScreenEntry[] = process.env.EXPO_PUBLIC_DEVELOPMENT
  ? [{ name: 'Gallery', getComponent: () => require('@/gallery/Gallery').Gallery }]
  : [];

/** All screens of the app, from `screens.ts` of each feature. */
export const screens: readonly ScreenEntry[] = [
  ...baseScreens,
  ...loginScreens,
  ...tabbarScreens,
  ...identityScreens,
  ...userScreens,
  ...gameScreens,
  ...systemScreens,
  ...paymentScreens,
  ...transferScreens,
  ...tradeScreens,
  ...orderScreens,
  ...projectScreens,
  ...communityScreens,
  ...roadmapScreens,
  ...messageScreens,
  ...computeScreens,
  ...developmentScreens,
];
