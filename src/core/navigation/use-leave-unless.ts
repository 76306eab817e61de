import { useEffect, useEffectEvent } from 'react';
import { useStack } from './navigation';

/** Closes a screen that was opened without what it is about. */
export const useLeaveUnless = (isKnown: boolean) => {
  const { goBack } = useStack();
  const leave = useEffectEvent(goBack);
  useEffect(() => {
    if (!isKnown) leave();
  }, [isKnown]);
};
