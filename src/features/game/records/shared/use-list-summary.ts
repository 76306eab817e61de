import { useState } from 'react';

/**
 * Additional data from the response of a list, such as totals. `version` counts filter changes: each change
 * clears the data, and late responses to earlier filters are ignored.
 */
export function useListSummary<Summary>(version: number) {
  const [kept, keep] = useState<{ version: number; summary?: Summary }>({ version });
  const setSummary = (summary: Summary | undefined) =>
    keep(old => (old.version > version ? old : { version, summary }));
  return [kept.version === version ? kept.summary : undefined, setSummary] as const;
}
