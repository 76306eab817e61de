import { createContext, useContext } from 'react';
import type { DrawerGesture } from '@/ui/page/use-drawer-motion';

type MainDrawer = { isOpen: boolean; openDrawer: () => void; closeDrawer: () => void };

/** State of the drawer on the main screen. Elsewhere the functions do nothing. */
export const MainDrawerContext = createContext<MainDrawer>({
  isOpen: false,
  openDrawer: () => {},
  closeDrawer: () => {},
});

export const useMainDrawer = () => useContext(MainDrawerContext);

/** Reference for gestures on the main screen that have to wait until the drawer gesture fails. */
export const drawerGesture: DrawerGesture = { current: undefined };
