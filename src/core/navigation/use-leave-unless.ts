import { useEffect, useEffectEvent } from 'react';
import { useStack } from './navigation';

/** Closes a screen if `isKnown` is false, for example because a required parameter is missing. */
export const useLeaveUnless = (isKnown: boolean) => {
  const { goBack } = useStack();
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (!isKnown) leave();
  }, [isKnown]);
};
