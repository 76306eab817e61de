/** Parts of a version as numbers, without other characters. */
export const normalizeVersionSegments = (version: string) =>
  version.split('.').map(piece => Number(piece.replace(/\D/g, '')));

/** Compares versions part by part as numbers. Missing parts count as 0. */
export const isRemoteVersionHigher = (local: string, remote: string) => {
  const own = normalizeVersionSegments(local);
  const other = normalizeVersionSegments(remote);
  for (let place = 0; place < Math.max(own.length, other.length); place++) {
    const difference = (other[place] ?? 0) - (own[place] ?? 0);
    if (difference) return difference > 0;
  }
  return false;
};
