import { createContext, useContext } from 'react';
import type { DrawerGesture } from '@/ui/page/use-drawer-motion';

type MainDrawer = { isOpen: boolean; openDrawer: () => void; closeDrawer: () => void };

/** The drawer of the main screen. Outside of it there is none to open. */
export const MainDrawerContext = createContext<MainDrawer>({
  isOpen: false,
  openDrawer: () => {},
  closeDrawer: () => {},
});

export const useMainDrawer = () => useContext(MainDrawerContext);

/** For gestures inside the main screen, which leave a drag to the drawer where it takes one. */
export const drawerGesture: DrawerGesture = { current: undefined };
