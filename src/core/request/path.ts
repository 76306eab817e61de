/** Replaces a path with invalid values. Requests with it fail without being sent. */
export const REFUSED_PATH = '\0';

/**
 * Template tag for server paths that encodes each value. Paths with an empty value, "." or ".." are never sent,
 * since they would address another endpoint.
 */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]) => {
  const parts = values.map(String);
  if (parts.some(part => part === '' || part === '.' || part === '..')) return REFUSED_PATH;
  return texts.reduce((whole, text, place) => {
    const value = parts[place - 1];
    return whole + (value === undefined ? '' : encodeURIComponent(value)) + text;
  });
};
