import { useState } from 'react';

/**
 * What the answers of a list tell beside its rows. `turn` counts the choices of the user: what an answer to an
 * earlier one tells is dropped, and each choice begins with nothing told.
 */
export function useTold<Told>(turn: number) {
  const [kept, keep] = useState<{ turn: number; told?: Told }>({ turn });
  const tell = (told: Told | undefined) => keep(old => (old.turn > turn ? old : { turn, told }));
  return [kept.turn === turn ? kept.told : undefined, tell] as const;
}
