import { NavigationContext } from '@react-navigation/native';
import { useContext, useSyncExternalStore } from 'react';

/** Whether the component's screen is focused. Always true outside of screens. */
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
