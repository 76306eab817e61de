import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { CODE_LENGTH, pressCodeKey } from './code-keys';
import type { PadKey } from './pads';

/** Delay after the last digit, in which it is visible and can still be deleted. */
const SUBMIT_DELAY_MS = 100;

type Options = {
  /** Cleared on close, so that a code not yet submitted is dropped. */
  active: boolean;
  /** Submits the code after its last digit. Omit it for pads with a confirm key. */
  onComplete?: (code: string) => void;
  /** Error of the last submitted code. A new text clears the entered digits. */
  error?: string;
  /** Called when the user types again after an error. */
  onErrorClear?: () => void;
};

/** Code typed on a keypad, submitted shortly after its last digit. */
export function useCodeEntry({ active, onComplete, error = '', onErrorClear }: Options) {
  const [code, setCode] = useState('');
  const [lastError, setLastError] = useState(error);
  const submitTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  if (lastError !== error) {
    setLastError(error);
    if (error) setCode('');
  }

  const cancelSubmit = () => {
    clearTimeout(submitTimer.current);
    submitTimer.current = undefined;
  };

  const press = (key: PadKey) => {
    if (!active) return;
    if (error) onErrorClear?.();
    const next = pressCodeKey(code, key, error !== '');
    setCode(next);
    if (key === 'delete') cancelSubmit();
    if (!onComplete || next.length < CODE_LENGTH || code.length === CODE_LENGTH) return;
    submitTimer.current = setTimeout(() => {
      submitTimer.current = undefined;
      onComplete(next);
    }, SUBMIT_DELAY_MS);
  };

  /** Drops a complete code that has not been submitted yet. */
  const cancel = () => {
    if (submitTimer.current === undefined) return;
    cancelSubmit();
    setCode('');
  };
  const onInactive = useEffectEvent(cancel);
  useEffect(() => (active ? () => onInactive() : undefined), [active]);

  return { code, press, cancel, clear: () => setCode('') };
}
