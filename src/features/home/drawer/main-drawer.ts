import { createContext, useContext } from 'react';

type MainDrawer = { isOpen: boolean; openDrawer: () => void; closeDrawer: () => void };

/** The drawer of the main screen. Outside of it there is none to open. */
export const MainDrawerContext = createContext<MainDrawer>({
  isOpen: false,
  openDrawer: () => {},
  closeDrawer: () => {},
});

export const useMainDrawer = () => useContext(MainDrawerContext);
