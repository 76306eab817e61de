import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CODE_LENGTH, pressCodeKey } from './code-keys';
import type { PadKey } from './pads';

/** Milliseconds in which the last digit is seen, and the code can still be taken back. */
const SUBMIT_DELAY_MS = 100;

type Options = {
  /** Cleared while the popup closes; what was not handed over by then never is. */
  active: boolean;
  /** Takes the code by itself; without it a confirm key does. */
  onComplete?: (code: string) => void;
  /** Why the last code was refused; a new text empties the entry. */
  refusal?: string;
  /** The user starts over. */
  onRefusalClear?: () => void;
};

/** The code over a keypad, handed over shortly after its last digit. */
export function useCodeEntry({ active, onComplete, refusal = '', onRefusalClear }: Options) {
  const [code, setCode] = useState('');
  const [known, setKnown] = useState(refusal);
  const completion = useRef<ReturnType<typeof setTimeout>>(undefined);

  if (known !== refusal) {
    setKnown(refusal);
    if (refusal) setCode('');
  }

  const takeBack = () => {
    clearTimeout(completion.current);
    completion.current = undefined;
  };

  const press = (key: PadKey) => {
    if (!active) return;
    if (refusal) onRefusalClear?.();
    const next = pressCodeKey(code, key, refusal !== '');
    setCode(next);
    if (key === 'delete') takeBack();
    if (!onComplete || next.length < CODE_LENGTH || code.length === CODE_LENGTH) return;
    completion.current = setTimeout(() => {
      completion.current = undefined;
      onComplete(next);
    }, SUBMIT_DELAY_MS);
  };

  /** The user leaves: a code that was not handed over yet is forgotten. */
  const leave = () => {
    if (completion.current === undefined) return;
    takeBack();
    setCode('');
  };
  const onInactive = useEffectEvent(leave);
  useEffect(() => (active ? () => onInactive() : undefined), [active]);

  return { code, press, leave, empty: () => setCode('') };
}
