type Part = { part: string; found: boolean };

/** Cuts a text where the keyword stands in it, whatever the case of its letters. */
export const matches = (text: string, keyword: string): Part[] => {
  const sought = keyword.trim().toLowerCase();
  if (!sought) return [{ part: text, found: false }];
  const lower = text.toLowerCase();
  // some letters change their length with their case: places would not fit
  if (lower.length !== text.length) return [{ part: text, found: false }];
  const parts: Part[] = [];
  let from = 0;
  for (let at = lower.indexOf(sought); at >= 0; at = lower.indexOf(sought, from)) {
    if (at > from) parts.push({ part: text.slice(from, at), found: false });
    from = at + sought.length;
    parts.push({ part: text.slice(at, from), found: true });
  }
  if (from < text.length) parts.push({ part: text.slice(from), found: false });
  return parts;
};
