import { BackHandler } from 'react-native';

/** Leaves the app. iOS lets no app end itself: there the call has no effect. */
export const quitApp = () => BackHandler.exitApp();
