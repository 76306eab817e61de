import { useState } from 'react';

/** The value, or the last one before it became undefined. Keeps the content of a sheet visible while it closes. */
export const useLastDefined = <Value>(value: Value | undefined) => {
  const [last, setLast] = useState(value);
  if (value !== undefined && value !== last) setLast(value);
  return value ?? last;
};
