import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useRowKey } from '@/core/hooks/row-state';

/**
 * A value that moves to each new `target`, as a card of a list that unfolds. A row that is lent to another
 * record shows that one as it is: nothing of the former one's motion is seen.
 */
export function useRowMotion(target: number, motion: (target: number) => number) {
  const key = useRowKey();
  const shown = useRef(key);
  const value = useSharedValue(target);
  const moveTo = useEffectEvent((target: number) => motion(target));
  useLayoutEffect(() => {
    value.set(shown.current === key ? moveTo(target) : target);
    shown.current = key;
  }, [value, key, target]);
  return value;
}
