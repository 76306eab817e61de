import { reloadAppAsync } from 'expo';
import { BackHandler } from 'react-native';

/**
 * Leaves the app, so that it starts from the beginning next time. Android only moves the app to the
 * background, and iOS does not let apps quit, so the app is reloaded as well.
 */
export const quitApp = () => {
  BackHandler.exitApp();
  void reloadAppAsync('The user left the app');
};
