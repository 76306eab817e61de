import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** True while the screen that holds the component is the one on show; outside of screens always. */
export const useScreenFocus = () => {
  const navigation = useContext(NavigationContext);
  return useSyncExternalStore(
    listener => {
      const stops = [
        navigation?.addListener('focus', listener),
        navigation?.addListener('blur', listener),
      ];
      return () => stops.forEach(stop => stop?.());
    },
    () => navigation?.isFocused() ?? true,
  );
};
