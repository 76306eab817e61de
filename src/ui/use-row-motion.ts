import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { useSharedValue } from 'react-native-reanimated';
import { useRowKey } from '@/core/hooks/row-state';

/**
 * Value that animates to each new `target`, e.g. for an expanding card in a list. If the list recycles
 * the row for another record, the value jumps to that record's target without animation.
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
