import { useNavigation, usePreventRemove, type NavigationAction } from '@react-navigation/native';
import { useRef } from 'react';
import { useStack } from '@/core/navigation/navigation';

/**
 * Holds a screen against the back button, the gesture and links that would close it. `ask` gets the way on,
 * for whoever wants to leave all the same. The end of a login is never held up.
 */
export const useLeaving = (isHeld: boolean, ask: (leave: () => void) => void) => {
  const navigation = useNavigation();
  const { goBack } = useStack();
  const isFree = useRef(false);
  const goOn = (action: NavigationAction) => {
    isFree.current = true;
    navigation.dispatch(action);
  };
  usePreventRemove(isHeld, ({ data: { action } }) => {
    if (isFree.current || action.type === 'RESET') return navigation.dispatch(action);
    return ask(() => goOn(action));
  });
  return {
    /** Closes the screen without a question. */
    leave: () => {
      isFree.current = true;
      goBack();
      isFree.current = false;
    },
  };
};
