import type { ScreenEntry } from '@/core/navigation/screens';
import { userScreens } from '@/features/account/screens';
import { tabbarScreens } from '@/features/home/screens';
import { loginScreens } from '@/features/login/screens';
import { unbuiltScreens } from './unbuilt';

const baseScreens: readonly ScreenEntry[] = [
  { name: 'Welcome', getComponent: () => require('./Welcome').Welcome },
];

const developmentScreens: readonly ScreenEntry[] = process.env.EXPO_PUBLIC_DEVELOPMENT
  ? [{ name: 'Gallery', getComponent: () => require('@/gallery/Gallery').Gallery }]
  : [];

/**
 * Every screen of the app. A feature adds its group (`features/NAME/screens.ts`) with one import and one
 * line, in this order: base, tab bar, user, message, game, community, payment, system, trade, order,
 * project, compute. Its routes then leave `unbuilt.ts`.
 */
export const screens: readonly ScreenEntry[] = [
  ...baseScreens,
  ...loginScreens,
  ...tabbarScreens,
  ...userScreens,
  ...unbuiltScreens,
  ...developmentScreens,
];
