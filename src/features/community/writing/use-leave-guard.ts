import { useNavigation, usePreventRemove, type NavigationAction } from '@react-navigation/native';
import { useRef } from 'react';
import { useStack } from '@/core/navigation/navigation';

/**
 * Keeps a screen open when the back button, a swipe or a link would close it. Instead, `ask` is called with a
 * callback that closes the screen after all. Logging out always closes it.
 */
export const useLeaveGuard = (isGuarded: boolean, ask: (leave: () => void) => void) => {
  const navigation = useNavigation();
  const { goBack } = useStack();
  const isAllowed = useRef(false);
  const proceed = (action: NavigationAction) => {
    isAllowed.current = true;
    navigation.dispatch(action);
  };
  usePreventRemove(isGuarded, ({ data: { action } }) => {
    if (isAllowed.current || action.type === 'RESET') return navigation.dispatch(action);
    return ask(() => proceed(action));
  });
  return {
    /** Closes the screen without calling `ask`. */
    leave: () => {
      isAllowed.current = true;
      goBack();
      isAllowed.current = false;
    },
  };
};
