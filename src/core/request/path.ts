/** Stands in place of a path that may not be sent; the request layer fails such a call. */
export const REFUSED_PATH = '\0';

/**
 * A server path whose values are encoded one by one. An empty value, "." and ".." would name another
 * endpoint, so a path that holds one is never sent.
 */
export const path = (texts: TemplateStringsArray, ...values: (string | number)[]) => {
  const parts = values.map(String);
  if (parts.some(part => part === '' || part === '.' || part === '..')) return REFUSED_PATH;
  return texts.reduce((whole, text, place) => {
    const value = parts[place - 1];
    return whole + (value === undefined ? '' : encodeURIComponent(value)) + text;
  });
};
