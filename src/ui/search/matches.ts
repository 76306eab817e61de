type Part = { part: string; found: boolean };

/** Splits a text into matches and the text between them. Ignores case. */
export const matches = (text: string, keyword: string): Part[] => {
  const search = keyword.trim().toLowerCase();
  if (!search) return [{ part: text, found: false }];
  const lower = text.toLowerCase();
  // some letters, such as "İ", change length in lower case, which would shift the positions
  if (lower.length !== text.length) return [{ part: text, found: false }];
  const parts: Part[] = [];
  let from = 0;
  for (let at = lower.indexOf(search); at >= 0; at = lower.indexOf(search, from)) {
    if (at > from) parts.push({ part: text.slice(from, at), found: false });
    from = at + search.length;
    parts.push({ part: text.slice(at, from), found: true });
  }
  if (from < text.length) parts.push({ part: text.slice(from), found: false });
  return parts;
};
