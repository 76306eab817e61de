import * as Linking from 'expo-linking';
import type { Links } from './types/interaction';

export const links: Links = {
  open: async address => {
    try {
      await Linking.openURL(address);
      return true;
    } catch {
      return false;
    }
  },
  subscribe: listener => {
    const subscription = Linking.addEventListener('url', event => listener(event.url));
    return () => subscription.remove();
  },
  // unlike the link of `getInitialURL`, this one can be cleared
  initial: async () => Linking.getLinkingURL(),
  forget: () => Linking.clearInitialURL(),
};
