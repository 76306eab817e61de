import { reloadAppAsync } from 'expo';
import { BackHandler } from 'react-native';

/**
 * Leaves the app, so that it starts at its beginning when it is opened again. Android only puts it into
 * the background, and iOS lets no app end itself: there it starts over at once.
 */
export const quitApp = () => {
  BackHandler.exitApp();
  void reloadAppAsync('The user left the app');
};
